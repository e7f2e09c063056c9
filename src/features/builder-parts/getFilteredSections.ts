import { ItemTypes } from 'client-core';
import type { BuilderSection } from './builderSection';

/** The crust that all melts have, so it isn't offered as a choice. */
const meltBase = 'CLSS001P|BASE433PI';

type Section = Pick<BuilderSection<{ id: string }>, 'componentId'> & { data?: { id: string }[] };

/** Separates the sections with a choice from those with a single option. */
export function getFilteredSections<S extends Section>(sections: S[], itemType: ItemTypes) {
  const isMelt = itemType === ItemTypes.MELT;
  const isLocked = ({ componentId, data }: S) => data?.length === 1 && !(isMelt && componentId === 'topping');
  const ordered = isMelt ? withCrustFirst(sections) : sections;
  return {
    multiItemSections: ordered.filter((section) => !isLocked(section)),
    singleItemSections: ordered.filter(isLocked),
  };
}

function withCrustFirst<S extends Section>(sections: S[]): S[] {
  const isCrust = ({ componentId }: S) => componentId === 'crust';
  const crust = sections.find(isCrust);
  if (!crust) return sections;
  const data = (crust.data ?? []).filter(({ id }) => id !== meltBase);
  return [{ ...crust, data }, ...sections.filter((section) => !isCrust(section))];
}
