/** Shown for members without a name in the network. */
export const NAMELESS_MEMBER = 'Kelo member';

export const memberName = (name?: string) => name?.trim() || NAMELESS_MEMBER;
