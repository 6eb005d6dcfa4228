// No screen uses this yet.
import {
  addDependencies,
  compileDependencies,
  create,
  divideDependencies,
  multiplyDependencies,
  powDependencies,
  sqrtDependencies,
  subsetDependencies,
  subtractDependencies,
  unaryMinusDependencies,
  unaryPlusDependencies,
} from 'mathjs';
import type { MathFormula } from './formulaResources';

/** The math library with no more than users' formulas need. Import this file when first needed. */
export const mathFormula: MathFormula = create({
  compileDependencies,
  addDependencies,
  subtractDependencies,
  multiplyDependencies,
  divideDependencies,
  sqrtDependencies,
  powDependencies,
  subsetDependencies,
  unaryMinusDependencies,
  unaryPlusDependencies,
});
