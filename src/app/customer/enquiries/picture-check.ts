export type PictureFault = 'sizezero' | 'sizehigh' | 'type';

const extensions = ['jpg', 'jpeg', 'png', 'gif'].flatMap((small) => [small, small.toUpperCase()]);

/** What a file picker offers. Customers can choose other files all the same, so `pictureFault` checks them. */
export const pictureTypes = '.jpg,.jpeg,.png,.gif';

/** Why a chosen file is not taken; nothing when it is. The limit counts thousands of bytes. */
export function pictureFault({ name, size }: Pick<File, 'name' | 'size'>, limit: number): PictureFault | undefined {
  if (size === 0) return 'sizezero';
  if (Math.round(size / 1000) > limit) return 'sizehigh';
  return extensions.includes(name.slice(name.lastIndexOf('.') + 1)) ? undefined : 'type';
}
