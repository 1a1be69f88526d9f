import { useNavigation } from '@mobile/feature-kit';
import { useTasks } from '@mobile/task-center-source';
import { TASK_KINDS } from '@mobile/task-kind';
import { XBody, XBox, XButton, XHeader, XPage } from '@team_tovi/kelpa';
import { DETAIL_SCREENS, type DetailKind } from './detail-screens';

/** The test app's first page: the newest alert of each kind, as a summary shows it, and the lists of two. */
export function StartPage() {
  const { taskCenter } = useTasks();
  const { push } = useNavigation();
  return (
    <XPage>
      <XHeader title="Início" />
      <XBody>
        <XBox gap="m">
          {(Object.keys(DETAIL_SCREENS) as DetailKind[]).map((kind) => (
            <XButton
              key={kind}
              text={TASK_KINDS[kind].title}
              disabled={!taskCenter[kind]?.pending}
              onClick={() => push('/resume/product-detail', taskCenter[kind]?.tasks[0])}
            />
          ))}
          <XButton text="Lista" onClick={() => push('/task/asv/list/sections')} />
          <XButton text="Liquidações" onClick={() => push('/task/lp/list/sections')} />
        </XBox>
      </XBody>
    </XPage>
  );
}
