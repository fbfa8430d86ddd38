/*
 * Lets the member choose a day, a time, pictures or videos on a phone. `pickDate` and `pickTime`
 * share one helper, which opens Android's own picker or, on other systems, a dialog with wheels.
 * `pickMedia` opens the camera or the library and returns entries that can be shown at once; a
 * file is worked on only when its `prepare` is called.
 */
import { use } from 'react';
import { Platform } from 'react-native';
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { File } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';

import { showAlert, showDialog } from '@/device/dialogs';
import { DialogScheme } from '@/device/dialogs/DialogScheme';
import { log } from '@/utils/log';
import type { DateChoice, PickDate, PickMedia, PickTime } from './types';
import { withoutExif } from './withoutExif';

type Choice = DateChoice & { mode: 'date' | 'time' };

const picked = ({ mode, value, earliest, latest }: Choice) =>
  new Promise<Date | undefined>((resolve) => {
    // Android's picker is a dialog of its own and is opened by a call, so it needs none of the
    // dialog below.
    if (Platform.OS === 'android') {
      DateTimePickerAndroid.open({
        mode,
        value,
        minimumDate: earliest,
        maximumDate: latest,
        is24Hour: false,
        onValueChange: (_, date) => resolve(date),
        onDismiss: () => resolve(undefined),
        // A picker that fails counts as leaving without a choice. Without this the caller would
        // wait forever.
        onError: (error) => {
          log('[DEVICE]', 'The date picker cannot be shown', error);
          resolve(undefined);
        },
      });
      return;
    }
    // The wheels report changes only. Starting from the given value makes "Done" work when nothing
    // was turned.
    let chosen = value;
    showDialog({
      title: mode === 'date' ? 'Choose a day' : 'Choose a time',
      body: () => (
        <Wheels
          mode={mode}
          value={value}
          earliest={earliest}
          latest={latest}
          onChange={(date) => (chosen = date)}
        />
      ),
      buttons: [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) },
        { text: 'Done', onPress: () => resolve(chosen) },
      ],
    });
  });

/**
 * A component of its own, so that the colour scheme is read where the wheels are drawn, within the
 * dialog, and not where `picked` was called.
 */
function Wheels({ mode, value, earliest, latest, onChange }: Choice & { onChange: (date: Date) => void }) {
  return (
    <DateTimePicker
      mode={mode}
      display="spinner"
      themeVariant={use(DialogScheme)}
      value={value}
      minimumDate={earliest}
      maximumDate={latest}
      onValueChange={(_, date) => onChange(date)}
    />
  );
}

export const pickDate = ((choice) => picked({ ...choice, mode: 'date' })) satisfies PickDate;

export const pickTime = (async ({ hour, minute }) => {
  // The picker works on whole dates, so today only carries the time: hour 7 and minute 5 become
  // today at 07:05:00.000, and just the two numbers are taken out again.
  const value = new Date();
  value.setHours(hour, minute, 0, 0);
  const time = await picked({ value, mode: 'time' });
  // Undefined, after leaving the picker, passes through `&&` as it is.
  return time && { hour: time.getHours(), minute: time.getMinutes() };
}) satisfies PickTime;

/**
 * The picker writes a new file for each picture (see `quality` below). On Android it copies the camera's notes into
 * that file, the place included: they are taken out here.
 */
async function forgetPlace({ uri, type, fileName }: ImagePicker.ImagePickerAsset) {
  if (Platform.OS !== 'android' || type !== 'image') return uri;
  try {
    const file = new File(uri);
    // All bytes are read before the same file is written over, so the address stays valid.
    // Anything but a JPEG comes back from `withoutExif` unchanged.
    file.write(withoutExif(await file.bytes()));
    return uri;
  } catch (error) {
    log('[DEVICE]', 'A picture cannot be written anew', error);
    showAlert("This phone can't read the picture", fileName ?? undefined);
    // Thrown on after the alert, so that `prepare` rejects and gives no address for a file that
    // may still hold the place.
    throw error;
  }
}

const mediaTypes = { image: 'images', video: 'videos' } as const;

export const pickMedia = (async ({ kinds, from = 'library', limit = 1 }) => {
  const options: ImagePicker.ImagePickerOptions = {
    mediaTypes: kinds.map((kind) => mediaTypes[kind]),
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    // At 1 expo-image-picker hands over the camera's own file, with the place where it was taken.
    quality: 0.9,
    // Otherwise iPhones give HEIC files, which the members' network refuses.
    preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  };
  // Only the camera asks for a permission here; for the library the first condition already ends
  // the check.
  if (from === 'camera' && !(await ImagePicker.requestCameraPermissionsAsync()).granted) return 'denied';
  const { assets } = await (from === 'camera'
    ? ImagePicker.launchCameraAsync(options)
    : ImagePicker.launchImageLibraryAsync(options));
  // After cancelling, `assets` is null, which becomes an empty list.
  return (assets ?? []).map((asset) => {
    const kind = asset.type === 'video' ? ('video' as const) : ('image' as const);
    return {
      uri: asset.uri,
      kind,
      name: asset.fileName ?? asset.uri.split('/').pop() ?? kind,
      prepare: () => forgetPlace(asset),
    };
  });
}) satisfies PickMedia;
