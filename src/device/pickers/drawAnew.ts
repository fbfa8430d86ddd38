/**
 * Some browsers can't draw very large pictures. At half the width and height they are still large enough for every
 * screen.
 */
const SCALES = [1, 0.5];

/**
 * Draws the picture into a new file, upright and in full size. The new file lacks what the camera noted in the old one,
 * such as the place.
 */
export async function drawAnew(file: File): Promise<Blob> {
  // Drawn anew, a GIF would stop moving.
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
