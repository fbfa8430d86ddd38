/*
 * Draws the member's downloads as one flat list, from which they can be played or deleted.
 * useRealDownloads delivers the entries and the removal calls; the screen turns them into keyed
 * elements, and FlatList renders these as they are. Deleting a path, a session or everything goes
 * through remove, which shows a toast on failure and hands back a plain boolean. The only state
 * held here is which path is open.
 */
import { useState, type ReactElement } from 'react';
import { FlatList, Text } from 'react-native';

import type { OnToast, PlaySessionByTitle } from '@/contexts/ShellContext';
import { getProjectErrorForCode } from '@/utils/errors';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { DownloadedExpertRow } from './DownloadedExpertRow';
import { DownloadedPathRow } from './DownloadedPathRow';
import { DownloadedSessionRow } from './DownloadedSessionRow';
import { ManageCard } from './ManageCard';
import { useRealDownloads } from './useRealDownloads';

type Props = { onBack: () => void; onPlaySession: PlaySessionByTitle; onToast?: OnToast };

/** What is on the device, and the ways to take it off. */
export default function DownloadsScreen({ onBack, onPlaySession, onToast }: Props) {
  const styles = useStyles();
  // After the named parts are taken out, downloads still holds the Wi-Fi setting, its toggle and
  // the three removal calls.
  const { paths, sessions, experts, isLoading, hasFailed, retry, ...downloads } = useRealDownloads();
  // One id serves the whole list, so opening a path closes the one that was open. Pressing the
  // open path sets undefined, which matches no row.
  const [openPathId, setOpenPathId] = useState<string>();

  /** Tells the member if the files could not be deleted. */
  async function remove(removal: Promise<boolean | undefined>) {
    const isGone = await removal;
    // An undefined answer counts as a failure, just like false.
    if (!isGone) onToast?.(getProjectErrorForCode('genericTryAgain').getUserMessage());
    // SwipeToDeleteRow's onDelete promises a real boolean, so undefined becomes false here.
    return !!isGone;
  }

  // The text is also the list key, so no two headings may read the same.
  const heading = (text: string) => (
    <Text key={text} role="heading" aria-level={2} style={styles.heading}>
      {text}
    </Text>
  );
  // Gives the heading and its rows, or one sentence in their place: 'paths' without rows becomes
  // "DOWNLOADED PATHS" and "No downloaded paths".
  const section = (kind: string, rows: ReactElement[]) => [
    heading(`DOWNLOADED ${kind.toUpperCase()}`),
    ...(rows.length ? rows : [<Text key={kind} style={styles.empty}>{`No downloaded ${kind}`}</Text>]),
  ];

  // The manage card stands outside the loading branch, so it stays usable while the rest loads or
  // has failed. Every element needs its own key, because keyExtractor reads it from the element.
  const rows = [
    heading('MANAGE DOWNLOADS'),
    <ManageCard
      key="manage"
      isWifiOnly={downloads.downloadOnlyOnWifi}
      onToggleWifi={() => void downloads.toggleDownloadOnWifiStatus()}
      onDeleteAll={async () => {
        // On failure remove has already shown its toast, so only success is announced here.
        if (await remove(downloads.removeAll())) onToast?.('All downloads removed');
      }}
    />,
    ...(isLoading || hasFailed
      ? [
          <LoadState
            key="load"
            isLoading={isLoading}
            hasFailed={hasFailed}
            retry={retry}
            what="your downloads"
          />,
        ]
      : [
          ...section(
            'paths',
            paths.map((path) => (
              <DownloadedPathRow
                key={path.contentGroupId}
                path={path}
                isOpen={path.contentGroupId === openPathId}
                onPress={() =>
                  setOpenPathId(path.contentGroupId === openPathId ? undefined : path.contentGroupId)
                }
                onPlay={onPlaySession}
                onDelete={() => remove(downloads.removePath(path.contentGroupId))}
              />
            )),
          ),
          ...section(
            'sessions',
            sessions.map((session) => (
              <DownloadedSessionRow
                key={session.contentGroupId}
                session={session}
                onPlay={onPlaySession}
                onDelete={() => remove(downloads.removeSession(session.contentGroupId, session.lessonId))}
              />
            )),
          ),
          ...section(
            'experts',
            experts.map((expert) => <DownloadedExpertRow key={expert.authorId} expert={expert} />),
          ),
        ]),
  ];

  // The frame's scroll props are spread first, so the list's own props win where both set the same
  // one.
  return (
    <PageFrame title="Downloads" bar="over" kind="activity" onBack={onBack} contentStyle={styles.content}>
      {(scroll) => (
        <FlatList
          {...scroll}
          data={rows}
          keyExtractor={({ key }) => String(key)}
          initialNumToRender={12}
          renderItem={({ item }) => item}
        />
      )}
    </PageFrame>
  );
}

const useStyles = themed(({ palette }) => ({
  content: { paddingHorizontal: 16 },
  heading: {
    marginTop: 24,
    marginBottom: 12,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.2,
    color: palette.dlSecHead,
  },
  empty: {
    paddingVertical: 18,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14.5,
    textAlign: 'center',
    color: palette.dlEmpty,
  },
}));
