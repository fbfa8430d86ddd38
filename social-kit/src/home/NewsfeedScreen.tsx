import { RozadNewsFeedComponent } from './RozadNewsFeedComponent';
import { PageTop } from './PageTop';

export default function NewsfeedScreen() {
  return (
    <PageTop>
      <RozadNewsFeedComponent />
    </PageTop>
  );
}
