/*
 * Lays out the form of a new poll: question, options, multiple selection and closing time. The
 * draft lives in useNewPoll, and the fields show it and report their changes back through change,
 * so the screen holds no state of its own. The same draft decides through isWholePoll whether Post
 * can be pressed. While the poll is being sent, the header shows that it is busy and the form
 * takes no touches.
 */
import { Switch, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { FieldLabel } from '../elements/FieldLabel';
import { FormHeader } from '../elements/FormHeader';
import type { KitScreenProps } from '../navigation/routes';
import { RozadMentionInput } from '../text/RozadMentionInput';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { isWholePoll, LONGEST_QUESTION, MOST_OPTIONS } from './pollDraft';
import { PollOptionFields } from './PollOptionFields';
import { TimeFrameField } from './TimeFrameField';
import { useNewPoll } from './useNewPoll';

/** A new poll. Like a post it is kept until it is sent. */
export default function CreatePoll({ navigation, route: { params } }: KitScreenProps<'CreatePoll'>) {
  const styles = useStyles();
  // Switch takes its colours as props and not through styles, hence the plain values.
  // activeThumbColor belongs to the Switch of react-native-web and is missing from React Native's
  // own types; spreading it in gets it past the type check.
  const { primary, baseShade3 } = useKitTheme();
  // The page draws its own header, which would run under the status bar without this padding.
  const { top } = useSafeAreaInsets();
  // A field hands change only the part that is new, such as { isMultiple: true } from the switch.
  // The question's input is given the whole draft and change itself.
  const { heading, privateCommunityId, draft, change, isSending, submit } = useNewPoll(params);
  // The length of text feeds the counter, which names the same LONGEST_QUESTION that limits the
  // input, so the two can't drift apart.
  const { text, options, isMultiple, days } = draft;
  return (
    <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
      <FormHeader
        title={heading}
        onClose={() => navigation.goBack()}
        action={{ label: 'Post', onPress: submit, disabled: !isWholePoll(draft), isBusy: isSending }}
      />
      <KeyboardScroll
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.form, isSending && styles.sent]}
      >
        <View style={styles.block}>
          <FieldLabel title="Poll question" isRequired count={`${text.length}/${LONGEST_QUESTION}`} />
          <RozadMentionInput
            multiline
            isBottomMentionSuggestionsRender
            value={draft}
            onChange={change}
            privateCommunityId={privateCommunityId}
            maxLength={LONGEST_QUESTION}
            placeholder="What's your poll question?"
          />
        </View>
        <View style={styles.block}>
          <FieldLabel
            title="Options"
            isRequired
            count={`${options.length}/${MOST_OPTIONS}`}
            note="Choose at least 2 options"
          />
          <PollOptionFields options={options} onChange={(changed) => change({ options: changed })} />
        </View>
        <View style={[styles.block, styles.row]}>
          <View style={styles.words}>
            <FieldLabel
              title="Multiple selection"
              note="Turn on to allow others to vote more than one option"
            />
          </View>
          <Switch
            aria-label="Multiple selection"
            value={isMultiple}
            onValueChange={(isOn) => change({ isMultiple: isOn })}
            trackColor={{ false: baseShade3, true: primary }}
            thumbColor="#FFFFFF"
            {...{ activeThumbColor: '#FFFFFF' }}
          />
        </View>
        <View style={styles.block}>
          <FieldLabel
            title="Schedule poll (Optional)"
            note="Poll will be automatically closed at the end of chosen time frame (UTC)"
          />
          <TimeFrameField days={days} onChange={(chosen) => change({ days: chosen })} />
        </View>
      </KeyboardScroll>
    </KeyboardRoom>
  );
}

/**
 * While sending, pointerEvents keeps touches from changing a draft that is already on its way; the
 * header lies outside the faded part, so closing still works. On a page 1000 wide the form stops
 * at 720 and leaves 140 on either side.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  form: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingHorizontal: 16, paddingBottom: 32 },
  sent: { opacity: 0.5, pointerEvents: 'none' },
  block: { paddingVertical: 20, borderBottomWidth: 1, borderBottomColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1 },
}));
