import { done, type Answers, type UploadedFile } from './answer.ts';
import { nextId } from './shops.ts';

const port = 9104;
const kept = new Map<string, UploadedFile>();

/** Anything but a picture is served as a download, so that no uploaded page runs in a browser. */
const isPicture = (file: UploadedFile) => /^image\/(png|jpeg|gif|webp|avif)$/.test(file.type);

export function uploadAt(path: string): { type: string; body: Uint8Array } | undefined {
  const file = kept.get(path);
  return file && { type: isPicture(file) ? file.type : 'application/octet-stream', body: file.bytes };
}

export const uploadAnswers = {
  UPLOAD_MASK_IMAGE: (call) =>
    done(
      call.files.map((file) => {
        const key = `uploads/${nextId()}/${encodeURIComponent(file.name)}`;
        kept.set(decodeURIComponent(key), file);
        return { location: `http://127.0.0.1:${port}/${key}`, bucket: 'uploads', key, originalname: file.name };
      }),
    ),
} satisfies Answers;
