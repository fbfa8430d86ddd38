/*
 * Draws the numbers 1 to 10 as buttons between "Strongly disagree" and "Strongly agree", with a
 * notice below when the refused number was pressed. It keeps no state: a press goes up through
 * onChoose, and the choice or the refusal comes back through the props.
 */
import { Pressable, Text, View } from 'react-native';

import { LiveText } from '@/device/text/LiveText';
import { asChosen } from '@/utils/asChosen';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { REFUSED } from './useSurvey';

/**
 * The index starts at 0, so 1 is added to make the values run from 1 to 10.
 */
const VALUES = Array.from({ length: 10 }, (_, index) => index + 1);

type Props = {
  /**
   * Null matches no value, so no number is marked.
   */
  chosen: number | null;
  /** The pillar's. */
  color: string;
  /** The member pressed 7, which the survey doesn't take. */
  isRefused: boolean;
  /**
   * Gets the refused number as well, because its button isn't disabled. The caller has to turn it
   * down and set isRefused, or the notice won't appear.
   */
  onChoose: (value: number) => void;
};

/**
 * Later styles win, so the order in each number's list counts: the dashed look of the refused
 * number, then the pillar's colour on the border while pressed, then the full colour of the chosen
 * one. The refused number gets no pressed colour, so it doesn't look as if it were being taken.
 * The notice is mounted only during a refusal and sits in the flow, so what follows moves down by
 * its height.
 */
export function AnswerScale({ chosen, color, isRefused, onChoose }: Props) {
  const styles = useStyles();
  return (
    <>
      <View style={styles.scale}>
        {VALUES.map((value) => (
          <Pressable
            key={value}
            role="button"
            {...asChosen(value === chosen)}
            onPress={() => onChoose(value)}
            style={({ pressed }) => [
              styles.number,
              value === REFUSED && styles.refused,
              pressed && value !== REFUSED && { borderColor: color },
              value === chosen && { borderColor: color, backgroundColor: color },
            ]}
          >
            <Text style={[styles.value, value === chosen && styles.chosen]}>{value}</Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.ends}>
        <Text style={styles.end}>Strongly disagree</Text>
        <Text style={styles.end}>Strongly agree</Text>
      </View>
      {isRefused && (
        <View style={styles.notice}>
          <LiveText role="alert" style={styles.noticeText}>
            {`You can't use 7! We want the real you, not a "safe" answer.`}
          </LiveText>
        </View>
      )}
    </>
  );
}

/**
 * The numbers share the row's width equally. The compact gap of 4 instead of 6 saves 18 over the
 * nine gaps, which goes to the buttons.
 */
const useStyles = themed(({ palette, scheme, bucket }) => ({
  scale: { flexDirection: 'row', gap: bucket === 'compact' ? 4 : 6, marginTop: 26 },
  number: {
    flex: 1,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 11,
    borderColor: palette.diagNumBorder,
    backgroundColor: palette.diagNumBg,
  },
  refused: { borderStyle: 'dashed', borderColor: palette.diagNumText, opacity: 0.3 },
  value: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: bucket === 'compact' ? 14 : 16,
    color: palette.diagNumText,
  },
  chosen: { color: '#FFFFFF' },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  end: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12, color: palette.diagScaleEnds },
  notice: {
    marginTop: 16,
    paddingVertical: 11,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: 'rgba(224,168,90,0.4)',
    backgroundColor: 'rgba(224,168,90,0.14)',
  },
  noticeText: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 13.5,
    lineHeight: 19,
    textAlign: 'center',
    color: scheme === 'dark' ? '#E9BD7E' : '#8A5E17',
  },
}));
