import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitButton } from './KitButton';

export type Answer = 'Accept' | 'Decline';

const answers: Answer[] = ['Accept', 'Decline'];

type Props = {
  /** Sends the answer. Once it is taken, what was asked leaves its list by itself. */
  send: (answer: Answer) => Promise<unknown>;
  /** Called when the answer wasn't taken: the request still waits, and can be answered again. */
  onRefused: (answer: Answer) => void;
};

/** The two answers to what waits for one. */
export function AcceptDecline({ send, onRefused }: Props) {
  const [given, setGiven] = useState<Answer>();
  async function press(answer: Answer) {
    setGiven(answer);
    try {
      await send(answer);
    } catch {
      setGiven(undefined);
      onRefused(answer);
    }
  }
  return (
    <View style={styles.row}>
      {answers.map((answer) => (
        <KitButton
          key={answer}
          label={answer}
          isOutlined={answer === 'Decline'}
          disabled={!!given}
          isBusy={answer === given}
          onPress={() => void press(answer)}
          style={styles.button}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
