/** An answer that is no JSON: a page, a file, a plain text. */
export class Reply {
  constructor(
    readonly type: string,
    readonly content: string | Buffer,
  ) {}
}

const escape = (text: string): string => text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** A page of the service itself. `content` is HTML whose texts have gone through `escape`. */
export const page = (title: string, content: (clean: typeof escape) => string): Reply =>
  new Reply(
    'text/html; charset=utf-8',
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escape(title)}</title>
<style>body{font:17px/1.5 system-ui,sans-serif;max-width:40rem;margin:3rem auto;padding:0 1.2rem;color:#1b2733}
h1{color:#1d4e89;font-size:1.6rem}a{display:block;padding:.7rem 1rem;margin:.5rem 0;border-radius:.6rem;background:#e4eef9;color:#1d4e89;text-decoration:none}
iframe,embed{width:100%;height:75vh;border:0}</style>
<h1>${escape(title)}</h1>${content(escape)}</html>`,
  );
