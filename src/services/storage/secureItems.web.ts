/*
 * For development only: a browser has no encrypted store. The items live as long as the page's own
 * tab, so a new tab is signed out.
 */
const memory = new Map<string, string>();

export const getSecureItem = async (key: string): Promise<string | null> => {
  try {
    return window.sessionStorage.getItem(key);
  } catch {
    return memory.get(key) ?? null;
  }
};

export const setSecureItem = async (key: string, value: string): Promise<void> => {
  try {
    window.sessionStorage.setItem(key, value);
  } catch {
    // Browsers may forbid storage altogether.
    memory.set(key, value);
  }
};

export const deleteSecureItem = async (key: string): Promise<void> => {
  memory.delete(key);
  try {
    window.sessionStorage.removeItem(key);
  } catch {
    // Then nothing was stored there.
  }
};
