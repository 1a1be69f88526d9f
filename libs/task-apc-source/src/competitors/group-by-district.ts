import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';

interface DistrictGroup {
  district: string;
  competitors: ICompetitor[];
}

const textsOf = ({ description, district }: ICompetitor) => [description, district];

export const searchCompetitors = (competitors: ICompetitor[], text: string) =>
  searchRows(competitors, text, textsOf);

/** In alphabetical order, with capitals first. */
export function groupByDistrict(competitors: ICompetitor[]): DistrictGroup[] {
  const groups = new Map<string, ICompetitor[]>();
  for (const { _id, description, district = '' } of competitors) {
    const group = groups.get(district) ?? [];
    // The chosen one is stored with each collection, and needs no more fields.
    groups.set(district, [...group, { _id, description, district }]);
  }
  return [...groups]
    .map(([district, competitors]) => ({ district, competitors }))
    .sort((a, b) => (a.district < b.district ? -1 : 1));
}
