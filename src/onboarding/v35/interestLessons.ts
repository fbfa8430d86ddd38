/*
 * Holds the lessons offered in Step9, in the order in which their cards appear.
 */
import type { PictureSource } from '@/device/pictures/sources';

export type InterestLesson = {
  /**
   * Serves as the key of the member's answer and as the entry in the profile's saved items. It
   * must be unique, and a changed id no longer matches what is already saved.
   */
  id: string;
  title: string;
  category: string;
  /** Stands above the card in place of the category. */
  kicker?: string;
  duration: string;
  reason: string;
  picture: PictureSource;
};

/**
 * The position sets the reported `lessonIndex`, counted from 1. The picture paths are literals
 * because the bundler resolves `require` at build time.
 */
export const INTEREST_LESSONS: readonly InterestLesson[] = [
  {
    id: 'KeloInterestLesson01',
    title: 'More Money is a Decision Not a Wish',
    category: 'Wealth',
    duration: '6 minutes',
    reason: 'Why wishing for more money fails, and the one decision that works.',
    picture: require('../../../assets/onboarding/more-money-wealth-image.webp'),
  },
  {
    id: 'KeloInterestLesson02',
    title: 'Growth: 0 to 1 to 10 to 100',
    category: 'Entrepreneurship',
    kicker: 'Growth',
    duration: '15 minutes',
    reason: 'The four stages of business growth, and what to focus on in each.',
    picture: require('../../../assets/onboarding/growth-image.webp'),
  },
  {
    id: 'KeloInterestLesson03',
    title: 'Freedom From Modern‑Day Slavery: Debt',
    category: 'Financial',
    duration: '14 minutes',
    reason: 'How debt quietly controls your choices, and the steps to break free.',
    picture: require('../../../assets/onboarding/freedom-image.webp'),
  },
];
