const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, sign => ENTITIES[sign]);

/** A value for a script inside a page: nothing in it can end the script. */
export const toScriptValue = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

export const HTML = 'text/html; charset=utf-8';

export const toParagraphs = (texts: readonly string[]) =>
  texts.map(text => `<p>${escapeHtml(text)}</p>`).join('\n');

/** A document of its own. The title is escaped here; the body is HTML. */
export const createDocument = (title: string, style: string, body: string) => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
${style}
</style>
</head>
<body>
${body}
</body>
</html>
`;

const STYLE = `:root { color-scheme: light dark; }
body { max-width: 640px; margin: 0 auto; padding: 24px; font: 16px/1.5 system-ui, sans-serif; }
h1 { font-size: 24px; line-height: 1.3; }
button { padding: 12px 24px; font: inherit; font-weight: 600; cursor: pointer; }`;

/** A small page of the service itself. */
export const createPage = (title: string, body: string) =>
  createDocument(title, STYLE, `<h1>${escapeHtml(title)}</h1>\n${body}`);
