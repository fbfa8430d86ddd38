/*
 * Shows the explore page as a screen below the top inset.
 */
import { Explore } from '../explore/Explore';
import { PageTop } from './PageTop';

export default function ExploreScreen() {
  return (
    <PageTop>
      <Explore />
    </PageTop>
  );
}
