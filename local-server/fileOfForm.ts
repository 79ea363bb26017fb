/** A file of a posted form, by the name of its field. */
interface FormFile {
  field: string;
  name: string;
  bytes: Buffer;
}

const HEADERS_END = '\r\n\r\n';

/** The parts of a form, each with its headers. A part that did not arrive whole is left out. */
const partsOf = (body: unknown, contentType: string) => {
  const boundary = /boundary="?([^";]+)/.exec(contentType)?.[1];
  const parts: Buffer[] = [];
  if (!boundary || !Buffer.isBuffer(body)) {
    return parts;
  }
  const line = `--${boundary}`;
  let start = body.indexOf(line);
  let end = body.indexOf(`\r\n${line}`, start);
  while (start >= 0 && end >= 0) {
    parts.push(body.subarray(start + line.length, end));
    start = end + 2;
    end = body.indexOf(`\r\n${line}`, start);
  }
  return parts;
};

/**
 * The texts and the file of a posted form. Texts after the file are ignored: a server that reads the form while it
 * arrives would not have them yet.
 */
export const readForm = (body: unknown, contentType = '') => {
  const fields: Record<string, string> = {};
  let file: FormFile | null = null;
  for (const part of partsOf(body, contentType)) {
    const headersEnd = part.indexOf(HEADERS_END);
    const headers = part.toString('utf8', 0, Math.max(headersEnd, 0));
    const [, field, name] = /name="([^"]*)"(?:; filename="([^"]*)")?/.exec(headers) ?? [];
    const bytes = part.subarray(headersEnd + HEADERS_END.length);
    if (field !== undefined && name !== undefined) {
      file = { field, name, bytes };
    } else if (field !== undefined && !file) {
      fields[field] = bytes.toString('utf8');
    }
  }
  return { fields, file };
};

/** Null for a body that contains no whole file. */
export const fileOfForm = (body: unknown, contentType?: string) => readForm(body, contentType).file;
