import { useCallback, useState } from 'react';
import { ElementState } from '../../../design/tokens/tokens';

/** The values and error texts of a form. What the user has not changed follows `stored`. */
export const useForm = <Values extends object>(stored: Values) => {
  type Errors = Partial<Record<keyof Values, string>>;
  const [changes, setChanges] = useState<Partial<Values>>({});
  const [errors, setErrors] = useState<Errors>({});
  const reset = useCallback(() => {
    setChanges({});
    setErrors({});
  }, []);

  // Once it is saved, or typed back, a field follows again.
  const keys = Object.keys(changes) as (keyof Values)[];
  const same = keys.find(key => changes[key] === stored[key]);
  if (same !== undefined) {
    const { [same]: _, ...others } = changes;
    setChanges(others as Partial<Values>);
  }

  return {
    values: { ...stored, ...changes },
    changes,
    hasErrors: Object.values(errors).some(Boolean),
    getState: (key: keyof Values) => (errors[key] ? ElementState.Error : ElementState.Default),
    edit: <Key extends keyof Values>(key: Key, value: Values[Key]) => {
      setChanges(current => ({ ...current, [key]: value }));
      setErrors(current => ({ ...current, [key]: undefined }));
    },
    /** Marks the fields that have a problem, and gives their texts in order. */
    markProblems: (results: Errors) => {
      setErrors(results);
      return Object.values<string | undefined>(results).filter(Boolean);
    },
    reset,
  };
};
