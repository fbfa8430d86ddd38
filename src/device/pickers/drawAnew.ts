/** Some browsers draw no pictures beyond a size; half as wide and high they still fill every screen. */
const SCALES = [1, 0.5];

/** The picture alone, upright and in full size, without what the camera noted beside it, such as the place. */
export async function drawAnew(file: File): Promise<Blob> {
  // A GIF would stop moving.
  if (!file.type.startsWith('image/') || file.type === 'image/gif') return file;
  const picture = await createImageBitmap(file);
  try {
    const type = /png|webp/.test(file.type) ? file.type : 'image/jpeg';
    for (const scale of SCALES) {
      const canvas = document.createElement('canvas');
      canvas.width = picture.width * scale;
      canvas.height = picture.height * scale;
      canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
      const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.9));
      if (drawn) return drawn;
    }
  } finally {
    picture.close();
  }
  throw new Error('The browser has no room to draw this picture');
}
