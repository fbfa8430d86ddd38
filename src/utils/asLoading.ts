/** For what stands in the place of something that is on its way: `<View {...asLoading('Loading posts')}>`. */
export const asLoading = (label = 'Loading') =>
  ({ accessible: true, role: 'status', 'aria-busy': true, 'aria-label': label }) as const;
