/*
 * Draws a recommended path as a card: picture, name and lesson count, then optional bullet points
 * and play count, then the play and download buttons. One invisible Pressable fills the card
 * beneath the content, and the content lets presses fall through to it except where a button
 * stands. The saved state comes from useSavedGroup and the download state from
 * useCollectionDownload, so the card holds no state of its own. Opening and playing are left to
 * the caller through onOpen and onPlay.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { use } from 'react';

import { ShellContext } from '@/contexts/ShellContext';
import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { described } from '@/device/text/described';
import { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { useSavedGroup } from '@/hooks/useSavedGroup';
import { BookmarkFilledIcon, BookmarkIcon, PeopleIcon } from '@/theme/icons/LineIcons';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { counted } from '@/utils/counted';
import type { UserPathWithProgress } from '@/v2/catalogue/paths';
import { DownloadButton } from '@/v2/components/DownloadButton';
import { formatCount } from '@/v2/lib/formatCount';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { PlayPill } from './PlayPill';
import { useReportStyles } from './reportStyles';

/** What stands in for a missing picture. */
const darkTones: Record<string, string> = {
  blue: '#1A5E8F',
  yellow: '#7F6A1E',
  red: '#7A3438',
  green: '#1A6A4E',
  pink: '#7A3463',
};

/**
 * Kept outside the component so that useSavedGroup gets the same object on every render.
 */
const texts = { added: 'Path saved', removed: 'Removed from saved' };

/**
 * The two callbacks take no arguments, so the caller binds the path to them beforehand.
 */
type Props = { path: UserPathWithProgress; onOpen: () => void; onPlay: () => void };

/** A recommended path: a press anywhere beside its buttons opens it. */
export function ReportPathCard({ path, onOpen, onPlay }: Props) {
  const styles = useStyles();
  // The shared card style brings the border, the background and the clipping at its rounded
  // corners; the local card style adds only margin and padding.
  const { card } = useReportStyles();
  const { palette } = useV2Theme();
  const { say } = use(ShellContext);
  // Two numbers decide wording and visibility: done above 0 turns "Start path" into "Resume path",
  // and totalPlays of 0 leaves out the row of plays.
  const { contentGroupId, name, bulletPoints, color, lessons, collection, totalPlays, done } = path;
  const { isSaved, toggle } = useSavedGroup(contentGroupId, texts);
  // Called even for a path without lessons, because a hook can't be called conditionally; the
  // button is what is left out then. Its messages go to the shell through say.
  const download = useCollectionDownload({
    collection,
    lessons,
    onToast: say,
    downloadingMessage: 'Downloading path…',
    downloadedMessage: 'Path downloaded for offline',
  });
  // The capital letter matters: JSX takes a lowercase tag for a built-in element instead of
  // reading the variable.
  const SaveIcon = isSaved ? BookmarkFilledIcon : BookmarkIcon;
  // The absolute Pressable has to stay the first child. Later siblings lie above it, so the save,
  // play and download buttons get their own presses; placed last, it would cover them and each
  // press would open the path. The gradient likewise comes before the picture and shows until the
  // picture covers it, with '#13273A' as its upper tone for a colour that darkTones lacks. Of five
  // bullet points the first three are shown; with none, the block and its margin are gone.
  return (
    <View style={[card, styles.card]}>
      <Pressable role="button" aria-label={name} onPress={onOpen} style={StyleSheet.absoluteFill} />
      <View style={styles.top}>
        <View style={styles.picture}>
          <Gradient
            colors={[darkTones[color] ?? '#13273A', '#0C1826']}
            angle={180}
            style={StyleSheet.absoluteFill}
          />
          <Picture source={collection.thumbImageUrl || collection.imageUrl} style={StyleSheet.absoluteFill} />
        </View>
        <View style={styles.names}>
          <BalancedText numberOfLines={2} style={styles.name}>
            {name}
          </BalancedText>
          <Text style={styles.count}>{counted(lessons.length, 'lesson')}</Text>
        </View>
        <Pressable
          role="button"
          aria-label={isSaved ? 'Remove from saved' : 'Save path'}
          {...described(name)}
          hitSlop={8}
          onPress={() => toggle()}
          style={styles.save}
        >
          <SaveIcon size={24} color={isSaved ? '#2EA6F0' : palette.rpPathOut} />
        </Pressable>
      </View>
      {bulletPoints.length > 0 && (
        <View style={styles.points}>
          {bulletPoints.slice(0, 3).map((point, index) => (
            <View key={index} style={styles.point}>
              <CheckIcon size={16} color={palette.rpUp} />
              <Text style={styles.pointText}>{point}</Text>
            </View>
          ))}
        </View>
      )}
      {totalPlays > 0 && (
        <View style={styles.plays}>
          <PeopleIcon size={17} color={palette.pathsSocialIcon} />
          <Text style={styles.playsText}>
            <Text style={styles.playsCount}>{formatCount(totalPlays)}</Text> plays
          </Text>
        </View>
      )}
      <View style={styles.actions}>
        <PlayPill label={done > 0 ? 'Resume path' : 'Start path'} onPress={onPlay} />
        {lessons.length > 0 && (
          <DownloadButton
            state={download.state}
            progress={download.progress}
            onPress={download.toggle}
            what="path"
            title={name}
            size={52}
            iconSize={22}
            ringSize={28}
            color={palette.pathsAllBtnText}
            activeColor={palette.pathsDlOn}
            style={styles.download}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The pointerEvents values carry the press behaviour. 'none' lets a press on text or picture reach
 * the Pressable beneath, while 'box-none' does so for a row but keeps its buttons pressable. A new
 * block without either would stop the card from opening where it lies.
 */
const useStyles = themed(({ palette, tokens }) => ({
  card: { marginTop: 18, padding: 18 },
  top: { flexDirection: 'row', gap: 14, pointerEvents: 'box-none' },
  picture: { width: 64, height: 64, borderRadius: 16, overflow: 'hidden', pointerEvents: 'none' },
  names: { flex: 1, justifyContent: 'center', pointerEvents: 'none' },
  name: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpHead,
    lineHeight: Math.round(tokens.rpHead * 1.25),
    color: palette.rpPathName,
  },
  count: {
    marginTop: 3,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: tokens.rpSmall,
    color: palette.rpPathOut,
  },
  save: { alignSelf: 'flex-start' },
  points: { gap: 9, marginTop: 18, pointerEvents: 'none' },
  point: { flexDirection: 'row', gap: 10 },
  pointText: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpBody,
    lineHeight: Math.round(tokens.rpBody * 1.42),
    color: palette.pathsLearnPoint,
  },
  plays: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16, pointerEvents: 'none' },
  playsText: { fontFamily: FONT_FAMILY_V2.medium, fontSize: tokens.rpSmall, color: palette.pathsSocialText },
  playsCount: { fontFamily: FONT_FAMILY_V2.bold, color: palette.rpPathName },
  actions: { flexDirection: 'row', gap: 10, marginTop: 18, pointerEvents: 'box-none' },
  download: { borderRadius: 18, backgroundColor: palette.pathsAllBtnBg },
}));
