/*
 * Shows a modal sheet with one or more scrolling columns of options and hands back one value per
 * column. The outer component holds no state: the sheet copies the starting values when it mounts,
 * collects taps in its own selection, and passes the whole selection to onDone when Done is
 * pressed. Pressing the backdrop calls onClose instead, so the taps made until then never reach
 * the caller. Hiding the picker after Done is also up to the caller, through `visible`.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED_STRICT } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { font } from '@/theme/text';

type Value = string | number;
/**
 * `key` names the column's entry in the selection, so it must be unique within one picker. `value`
 * is the starting value and is compared strictly with the options: a number 3 doesn't match a text
 * '3'.
 */
export type PickerColumn = { key: string; value: Value; options: readonly { label: string; value: Value }[] };
type Selection = Record<string, Value>;

type Props = {
  visible: boolean;
  title: string;
  columns: readonly PickerColumn[];
  onDone: (selection: Selection) => void;
  onClose: () => void;
};

/**
 * The height of one row, shared by the row style and the scroll offset, which must agree. The
 * columns are 5 * 48 = 240 high, so five rows show at once.
 */
const ROW = 48;

/** Columns of values in a sheet from below. */
export const BigGoalPicker = ({ visible, onClose, title, ...sheet }: Props) => (
  <Modal
    transparent
    statusBarTranslucent
    visible={visible}
    animationType="slide"
    aria-label={title}
    onRequestClose={onClose}
  >
    <Pressable aria-label="Close" role="button" style={styles.backdrop} onPress={onClose} />
    {/* Each opening starts from the values shown. */}
    {visible && <Sheet title={title} {...sheet} />}
  </Modal>
);

function Sheet({ title, columns, onDone }: Pick<Props, 'title' | 'columns' | 'onDone'>) {
  // The function runs at mount and not on later renders, so new `columns` don't overwrite taps
  // already made. Columns month = 3 and year = 2030 start as { month: 3, year: 2030 }.
  const [selection, setSelection] = useState<Selection>(() =>
    Object.fromEntries(columns.map(({ key, value }) => [key, value])),
  );
  return (
    <View style={styles.sheet}>
      <BalancedText role="heading" aria-level={1} style={styles.title}>
        {title}
      </BalancedText>
      <View style={styles.columns}>
        {columns.map(({ key, ...column }) => (
          <Column
            key={key}
            {...column}
            name={key}
            chosen={selection[key]}
            onChoose={(value) => setSelection({ ...selection, [key]: value })}
          />
        ))}
      </View>
      <Pressable
        role="button"
        onPress={() => onDone(selection)}
        style={({ pressed }) => [styles.done, pressed && styles.pressed]}
      >
        <Text style={styles.doneLabel}>Done</Text>
      </Pressable>
    </View>
  );
}

type ColumnProps = Omit<PickerColumn, 'key'> & {
  name: string;
  chosen: Value;
  onChoose: (value: Value) => void;
};

function Column({ name, value, options, chosen, onChoose }: ColumnProps) {
  const list = useRef<ScrollView>(null);
  // This is the place of the starting value, not of the chosen one, so a tap doesn't move the
  // list. The row lands in the middle of the five: place 6 scrolls to (6 - 2) * 48 = 192. Places 0
  // and 1, and the -1 of a value that isn't among the options, stay at the top.
  const place = options.findIndex((option) => option.value === value);
  return (
    <ScrollView
      ref={list}
      role="radiogroup"
      aria-label={name}
      showsVerticalScrollIndicator={false}
      onLayout={() => list.current?.scrollTo({ y: Math.max(0, place - 2) * ROW, animated: false })}
      style={styles.column}
    >
      {options.map((option) => {
        const isChosen = chosen === option.value;
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(option.value)}
            {...choiceKeys}
            style={[styles.row, isChosen && styles.chosen]}
          >
            <Text style={[styles.label, isChosen && styles.chosenLabel]}>{option.label}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: {
    ...AppStylesCSS.radius.topVeryBig,
    marginTop: 'auto',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 528,
    gap: 16,
    padding: 24,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 24,
    backgroundColor: '#0f2234',
  },
  title: { ...font.h3Bold, textAlign: 'center', color: COLORS.white },
  columns: { flexDirection: 'row', gap: 12, height: 5 * ROW },
  column: { flex: 1 },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  chosen: { backgroundColor: 'rgba(14, 169, 232, 0.14)' },
  label: { ...font.h3, color: '#b6c6d5' },
  chosenLabel: { ...font.h3Bold, color: '#4cc3ff' },
  done: { ...AppStylesCSS.button.big, backgroundColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.8 },
  doneLabel: { ...font.button.big, color: COLORS.white },
});
