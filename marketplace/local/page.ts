/*
 * Builds a complete HTML document around a title and some content. `html` escapes plain strings
 * such as the title, but inserts the content unchanged, because that is already the result of
 * another `html` template.
 */
import { html, raw } from 'hono/html';

/**
 * Inserted with `raw`, since escaping would turn the quotes of `[role='status']` into entities,
 * which browsers don't decode inside a style element. An element with this role stays hidden while
 * it is `:empty`; even a space inside would show it.
 */
const styles = `
  :root { color-scheme: light; --brand: #4154af; --text: #2b3044; --soft: #6b7080; --line: #e1e4f2; }
  * { box-sizing: border-box; }
  body { margin: 0; background: #f4f5f9; color: var(--text); font: 16px/1.5 system-ui, sans-serif; }
  header { background: var(--brand); color: white; padding: 20px 0; }
  header > *, main { max-width: 880px; margin: 0 auto; padding: 0 16px; }
  main { padding-top: 16px; }
  h1 { font-size: 22px; } h2 { font-size: 17px; margin: 0 0 8px; }
  section { background: white; border: 1px solid var(--line); border-radius: 10px; padding: 16px; margin-bottom: 16px; }
  p { margin: 0 0 10px; } a { color: var(--brand); } small, .soft { color: var(--soft); }
  ul { list-style: none; margin: 0; padding: 0; }
  li { display: flex; flex-wrap: wrap; gap: 4px 12px; align-items: center; padding: 8px 0; border-top: 1px solid var(--line); }
  li:first-child { border-top: 0; } li > :first-child { flex: 1 1 150px; }
  code { font: 15px ui-monospace, monospace; }
  button { font: inherit; color: var(--brand); background: white; border: 1px solid var(--brand); border-radius: 8px; padding: 6px 14px; cursor: pointer; }
  [role='status'] { position: sticky; bottom: 12px; background: var(--text); color: white; border-radius: 8px; padding: 10px 14px; }
  [role='status']:empty { display: none; }
  button:hover { background: #f2f4fc; }
`;

/**
 * Can also be a promise, which the surrounding template then waits for, so the page becomes one
 * too.
 */
type Html = ReturnType<typeof html>;

/** Layout shared by the marketplace's own web pages. */
export const page = (title: string, content: Html) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          ${raw(styles)}
        </style>
      </head>
      <body>
        <header><h1>${title}</h1></header>
        <main>${content}</main>
      </body>
    </html>`;
