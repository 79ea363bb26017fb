/** The one file of a posted form, by the name of its field. */
export interface FormFile {
  field: string;
  name: string;
  bytes: Buffer;
}

const HEAD_END = '\r\n\r\n';

/** Null for a body that is no such form, or that broke off. */
export const fileOfForm = (body: unknown, contentType = ''): FormFile | null => {
  const boundary = /boundary="?([^";]+)/.exec(contentType)?.[1];
  if (!boundary || !Buffer.isBuffer(body)) {
    return null;
  }
  const start = body.indexOf(HEAD_END);
  const end = body.lastIndexOf(`\r\n--${boundary}--`);
  const head = body.toString('latin1', 0, Math.max(start, 0));
  const [, field, name] = /name="([^"]*)"; filename="([^"]*)"/.exec(head) ?? [];
  return field !== undefined && name !== undefined && end >= start + HEAD_END.length
    ? { field, name, bytes: body.subarray(start + HEAD_END.length, end) }
    : null;
};
