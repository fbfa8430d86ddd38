/*
 * Draws a labelled text box whose text belongs to the parent: each edit goes out through
 * setDescription and returns as the description prop. Focus and blur are reported to the
 * accessory, which shares its id with the input.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';

import type { InputRef } from '@/components/form/ProjectTextInput';
import type { AccessoryRecord } from '@/components/form/useProjectAccessoryView';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';
import { bigGoalStyles } from './bigGoalStyles';

/**
 * In characters. At this length the input takes no further typing, and no message is shown.
 */
const LONGEST = 144;

type Props = {
  /**
   * Attached to the input, and also handed to accessory.onFocus to say which input took the focus.
   */
  ref: InputRef;
  description: string;
  setDescription: (text: string) => void;
  accessory: AccessoryRecord;
};

/** The big goal in the member's own words. */
export const BigGoalDescription = ({ ref, description, setDescription, accessory }: Props) => (
  <View style={bigGoalStyles.field}>
    <Text style={bigGoalStyles.label}>My biggest goal is to..</Text>
    <View style={[bigGoalStyles.box, !!description && bigGoalStyles.valid]}>
      <TextInput
        ref={ref}
        aria-label="My biggest goal is to.."
        inputAccessoryViewID={accessory.inputAccessoryViewID}
        value={description}
        onChangeText={setDescription}
        onFocus={() => accessory.onFocus(ref)}
        onBlur={accessory.onBlur}
        multiline
        numberOfLines={3}
        maxLength={LONGEST}
        autoCapitalize="sentences"
        returnKeyType="none"
        placeholder="Write it here.."
        placeholderTextColor={COLORS.greys.medium}
        style={styles.input}
      />
    </View>
  </View>
);

/**
 * The height is fixed, so long text scrolls inside the box. Android centres multiline text
 * vertically unless told to start at the top.
 */
const styles = StyleSheet.create({
  input: {
    ...AppStylesCSS.font.paragraphBold,
    width: '100%',
    height: 110,
    marginBottom: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    textAlignVertical: 'top',
    color: COLORS.greys.veryDark,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
