import type { Page } from 'playwright-core';
import type { Shot } from './Shot';
import { toShader } from './toShader';

/** A picture's size in pixels, and the largest size that its file may have. */
export type Format = { width: number; height: number; maxBytes: number };

const WHOLE_PICTURE = `#version 300 es
void main() { gl_Position = vec4(vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0, 0, 1); }`;

type Job = Format & { vertices: string; fragments: string };

/** Draws the picture in the browser's page, and lowers its quality until the file is small enough. */
const draw = async ({ vertices, fragments, width, height, maxBytes }: Job) => {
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

  // The second pass looks up the first one's colours, and smooths the edges.
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGBA, 0, 0, width, height, 0);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
  gl.uniform1i(gl.getUniformLocation(program, 'isSecondPass'), 1);
  gl.drawArrays(gl.TRIANGLES, 0, 3);

  for (let quality = 0.82; quality > 0.2; quality -= 0.04) {
    const blob = await canvas.convertToBlob({ type: 'image/webp', quality });
    if (blob.size <= maxBytes) {
      const bytes = new Uint8Array(await blob.arrayBuffer());
      return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
    }
  }
  throw new Error(`The picture has too much detail for ${maxBytes} bytes.`);
};

/** Draws the shot as a webp file. */
export const renderShot = async (page: Page, shot: Shot, format: Format) => {
  const job = { ...format, vertices: WHOLE_PICTURE, fragments: toShader(shot, format) };
  return Buffer.from(await page.evaluate(draw, job), 'base64');
};
