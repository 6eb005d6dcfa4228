/** Base64 of a text in UTF-8, standard alphabet with padding. */
export const encodeBase64 = (text: string) =>
  btoa(
    encodeURIComponent(text).replace(/%([0-9A-F]{2})/g, (_, hex: string) =>
      String.fromCharCode(parseInt(hex, 16)),
    ),
  );

/** Reads the standard and the URL-safe alphabet, with and without padding. Throws on other text. */
export const decodeBase64 = (text: string) => {
  const standard = text.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '');
  const bytes = atob(standard.padEnd(Math.ceil(standard.length / 4) * 4, '='));
  return decodeURIComponent(
    Array.from(bytes, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''),
  );
};
