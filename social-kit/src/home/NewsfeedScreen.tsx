/*
 * Shows the news feed as a screen below the top inset.
 */
import { PageTop } from './PageTop';
import { RozadNewsFeedComponent } from './RozadNewsFeedComponent';

export default function NewsfeedScreen() {
  return (
    <PageTop>
      <RozadNewsFeedComponent />
    </PageTop>
  );
}
