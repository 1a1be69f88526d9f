import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';

interface DistrictGroup {
  district: string;
  competitors: ICompetitor[];
}

const textsOf = ({ description, district }: ICompetitor) => [description, district];

/** Those whose name or district has the text in it. */
export const searchCompetitors = (competitors: ICompetitor[], text: string) =>
  searchRows(competitors, text, textsOf);

/** In the order of the alphabet, capitals first. */
export function byDistrict(competitors: ICompetitor[]): DistrictGroup[] {
  const groups = new Map<string, ICompetitor[]>();
  for (const { _id, description, district = '' } of competitors) {
    const group = groups.get(district) ?? [];
    groups.set(district, [...group, { _id, description, district }]);
  }
  return [...groups]
    .map(([district, competitors]) => ({ district, competitors }))
    .sort((a, b) => (a.district < b.district ? -1 : 1));
}
