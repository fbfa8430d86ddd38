/*
 * Fixed colours and labels that tell the kinds of activity entry apart; plain data with no logic.
 */
import type { ActivityFilter } from '@/v2/profile/tables';
import type { ActivityKind } from './activityEntries';

/** The same in light and dark: a kind is known by its colour. */
export const KIND_COLORS: Record<ActivityKind, string> = {
  session: '#2EC77E',
  journal: '#A78BFA',
  note: '#5BBDF8',
  reflection: '#E0A85A',
};

/**
 * Two shades for each filter, "all" included. The Record type makes a filter that lacks its pair a
 * type error.
 */
export const FILTER_FILLS: Record<ActivityFilter, readonly string[]> = {
  all: ['#2EA6F0', '#1774B0'],
  session: ['#22A868', '#137D4C'],
  journal: ['#9273F0', '#6F4FD0'],
  note: ['#3BA3E3', '#1C78B4'],
  reflection: ['#C98C38', '#A0681D'],
};

export const LEGEND = [
  { kind: 'session', label: 'Sessions' },
  { kind: 'journal', label: 'Journal' },
  { kind: 'note', label: 'Notes' },
  { kind: 'reflection', label: 'Reflections' },
] as const;
