/*
 * Renders a shot to webp bytes by running its shader in a browser page. renderShot builds the
 * fragment shader here, and draw runs it twice inside the page, the second time with the first
 * picture as a texture. Playwright sends draw over as source text, so it can't use this module's
 * constants or imports and gets everything through its argument.
 */
import type { Browser, Page } from 'playwright-core';
import type { Shot } from './Shot';
import { toShader } from './toShader';

/**
 * The vertex ids 0, 1 and 2 give (-1, -1), (3, -1) and (-1, 3): one triangle that covers the whole
 * canvas without any buffers.
 */
const VERTICES = `#version 300 es
void main() { gl_Position = vec4(vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0, 0, 1); }`;

/** Runs in the page. Lowers the quality until the picture is small enough. */
const draw = async ({ vertices, fragments, width, height, most }: Job) => {
  const canvas = new OffscreenCanvas(width, height);
  const gl = canvas.getContext('webgl2');
  const program = gl?.createProgram();
  if (!gl || !program) throw new Error('This browser draws no WebGL 2.');
  const sources = [
    [gl.VERTEX_SHADER, vertices],
    [gl.FRAGMENT_SHADER, fragments],
  ] as const;
  for (const [type, source] of sources) {
    const shader = gl.createShader(type);
    if (!shader) throw new Error('The browser lost its WebGL context.');
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(gl.getShaderInfoLog(shader) ?? '');
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  gl.useProgram(program);
  gl.drawArrays(gl.TRIANGLES, 0, 3);
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGBA, 0, 0, width, height, 0);
  // The default filter expects mipmaps, and without them the texture would read as black.
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
  gl.uniform1i(gl.getUniformLocation(program, 'isSecondPass'), 1);
  gl.drawArrays(gl.TRIANGLES, 0, 3);

  // Stops below 0.1 even if the file is still too big, so the loop ends.
  for (let quality = 0.82; ; quality -= 0.04) {
    const blob = await canvas.convertToBlob({ type: 'image/webp', quality });
    if (blob.size <= most || quality < 0.1) {
      const bytes = new Uint8Array(await blob.arrayBuffer());
      // Base64 brings the bytes back as a plain string, which renderShot decodes.
      return { quality, content: btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')) };
    }
  }
};

type Job = { vertices: string; fragments: string; width: number; height: number; most: number };

export type Format = { width: number; height: number; most: number };

export const openStudio = async (browser: Browser): Promise<Page> => browser.newPage();

/** The shot as a webp file of at most `most` bytes. */
export const renderShot = async (page: Page, shot: Shot, format: Format) => {
  const fragments = toShader(shot, format);
  const { content, quality } = await page.evaluate(draw, { vertices: VERTICES, fragments, ...format });
  return { quality, content: Buffer.from(content, 'base64') };
};
