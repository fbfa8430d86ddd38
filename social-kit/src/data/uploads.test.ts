/*
 * Runs the upload store against a spied `uploadImage`. The store belongs to the module and keeps
 * its entries from test to test, so a case needs an address of its own or one that was cleared
 * before.
 */
import { FileRepository } from 'social-client/FileRepository';

import { MEMBER_CHANGED } from '../store/memberChange';
import { store } from '../store/store';
import { fileIdsOf, forgetUpload, upload, type ComposerMediaItem } from './uploads';

const uploadImage = jest.spyOn(FileRepository, 'uploadImage');
const stored = (fileId: string) => ({ data: [{ fileId, fileUrl: '', attributes: { name: '' } }] });
const item: ComposerMediaItem = { kind: 'image', url: 'blob:one', fileName: 'one.jpg' };
const kept: ComposerMediaItem = { ...item, url: 'kept', fileId: 'file-kept' };

it('gives no ids before every file has arrived, and sends each once', async () => {
  uploadImage.mockRejectedValueOnce(new Error('Upload error'));
  await upload(item);
  expect(store.ui.get().toastMessage).toBe('Failed to upload file');
  expect(fileIdsOf([kept, item])).toBeUndefined();

  uploadImage.mockResolvedValue(stored('file-one'));
  const again = upload(item);
  // The first call has already stored its entry, so this one returns at once. The two sends
  // counted below are the refused one and its repetition.
  void upload(item);
  await again;
  expect(uploadImage).toHaveBeenCalledTimes(2);
  expect(fileIdsOf([kept, item])).toEqual(['file-kept', 'file-one']);

  // This empties every entry, while an item with its own `fileId` would keep its id.
  MEMBER_CHANGED.emit();
  expect(fileIdsOf([item])).toBeUndefined();
});

it('sends only what the device has prepared, and nothing of a picture that it can’t read', async () => {
  uploadImage.mockClear().mockResolvedValue(stored('file-two'));
  const picked = { ...item, url: 'blob:as taken' };
  // A failed preparation also forgets the entry, so the same address can be sent again below.
  expect(await upload({ ...picked, prepare: () => Promise.reject(new Error()) })).toBe(false);
  expect(uploadImage).not.toHaveBeenCalled();
  expect(await upload({ ...picked, prepare: async () => 'blob:prepared' })).toBe(true);
  expect(uploadImage.mock.lastCall?.[0].uri).toBe('blob:prepared');
});

it.each([
  ['was taken out', forgetUpload],
  ['has lost its member', () => MEMBER_CHANGED.emit()],
])('sends nothing of a picture that %s while it was prepared', async (url, leave) => {
  uploadImage.mockClear();
  const sending = upload({ ...item, url, prepare: async () => 'blob:prepared' });
  // `upload` is still waiting for `prepare` here. When it goes on, it finds no entry and stops
  // before sending.
  leave(url);
  await sending;
  expect(uploadImage).not.toHaveBeenCalled();
});
