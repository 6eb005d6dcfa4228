import { useCallback, useState } from 'react';
import { ElementState } from '../../../design/tokens/tokens';

/** The values and error texts of a form. It shows `untouched` until its first edit. */
export const useForm = <Values extends object>(untouched: Values) => {
  type Errors = Partial<Record<keyof Values, string>>;
  const [edited, setEdited] = useState<Values>();
  const [errors, setErrors] = useState<Errors>({});
  const reset = useCallback(() => {
    setEdited(undefined);
    setErrors({});
  }, []);

  return {
    values: edited ?? untouched,
    hasErrors: Object.values(errors).some(Boolean),
    getState: (key: keyof Values) => (errors[key] ? ElementState.Error : ElementState.Default),
    edit: <Key extends keyof Values>(key: Key, value: Values[Key]) => {
      setEdited(current => ({ ...(current ?? untouched), [key]: value }));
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
