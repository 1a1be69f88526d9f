import type { ICompetitor } from '@mobile/ondra-br-common-components';

interface DistrictGroup {
  district: string;
  competitors: ICompetitor[];
}

/** Those whose name or district has the text in it, whatever its case. */
export function searchCompetitors(competitors: ICompetitor[], text: string): ICompetitor[] {
  const term = text.trim().toUpperCase();
  return competitors.filter(({ description, district }) =>
    [description, district].some((words) =>
      String(words ?? '')
        .toUpperCase()
        .includes(term),
    ),
  );
}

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
