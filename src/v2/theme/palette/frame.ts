/**
 * Pairs each colour role of the shell's frame, cards, tab bar, feed end and toast with its dark
 * value first and its light value second. Swapping the two would exchange the schemes. `tabbarBg`
 * is the exception in shape: each of its halves is itself a gradient of two stops.
 */
export const frameColors = {
  // Frame
  screenBg: ['#0A1420', '#FFFFFF'],
  appbarBg: ['#0A1420', '#FFFFFF'],
  wordmark: ['#EEF4FB', '#2EA6F0'],
  logoBg: ['#16273A', '#2EA6F0'],
  logoIcon: ['#2EA6F0', '#FFFFFF'],
  avatarBg: ['#1D2C3E', '#E6EBF1'],
  avatarIconStroke: ['#C9D3DD', '#7D8EA0'],
  // Card
  cardHeadline: ['#EAF2FA', '#101B28'],
  cardTitle: ['#F5FAFE', '#0E1A28'],
  cardMembers: ['#9FB4C7', '#4A5F73'],
  cardKicker: ['#E0A85A', '#E0A85A'],
  cardBookmark: ['#8EA4B8', '#63788B'],
  cardStat: ['#8098AC', '#93A7B8'],
  // Tab bar
  tabbarBg: [
    ['rgba(34,50,72,0.6)', 'rgba(20,32,50,0.5)'],
    ['rgba(255,255,255,0.94)', 'rgba(255,255,255,0.9)'],
  ],
  tabbarBorder: ['rgba(255,255,255,0.16)', 'rgba(14,26,40,0.08)'],
  tabInactive: ['#8097AB', '#61738A'],
  // Feed end
  feedEndPrimary: ['#5F7488', '#8397A8'],
  feedEndSecondary: ['#7D94A6', '#64768A'],
  // Toast
  toastBg: ['#12233A', '#FFFFFF'],
  toastBorder: ['rgba(255,255,255,0.14)', 'rgba(14,26,40,0.12)'],
  toastText: ['#EAF2FB', '#132539'],
} as const;
