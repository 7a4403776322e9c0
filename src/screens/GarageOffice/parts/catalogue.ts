/*
 * Finds parts, makers and models for a typed text, a page at a time. useCatalogue picks an entry
 * of the lookups table by its field; that entry turns the text and the earlier choices into a
 * request, turns the answer into rows and reads the number of pages from it. The two model fields
 * ask the same endpoint and differ only in the property that carries the text.
 */
import { usePages } from '#/api/calls';
import { ApiEndpoints, type Endpoint } from '#/api/endpoints';
import { modelName, type NamedPart, type PartModel } from '#/records/parts';

/** What the catalogue knows a part by. */
export interface CatalogueRow {
  Id: number;
  label: string;
  /** What a model's row fills in. */
  model?: PartModel;
}

/** What was chosen before narrows what follows. */
export interface Chosen {
  partId: number | null;
  makerId: number | null;
}

interface Lookup {
  endpoint: Endpoint;
  ask: (text: string, chosen: Chosen) => object;
  rowsOf: (data: object) => CatalogueRow[];
  countOf: (data: object) => number | undefined;
}

/** The table holds calls with different answers; each row knows its own. */
const lookup = <Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent & { PageSize: number; PageNum: number }, Data>,
  rest: {
    ask: (text: string, chosen: Chosen) => Sent;
    rowsOf: (data: Data) => CatalogueRow[];
    countOf: (data: Data) => number | undefined;
  },
) => ({ endpoint, ...rest }) as unknown as Lookup;

/** What has no name can't be chosen. */
const named = (rows: NamedPart[] | null | undefined) =>
  (rows ?? []).filter(({ Name }) => Name).map(({ Id, Name }) => ({ Id, label: Name }));
/**
 * Unlike named, this drops no row: a model without a name stays in the list, and '-' is handed to
 * modelName for its label. The whole model goes along with the row, so that whoever picks it can
 * fill in more than the label.
 */
const models = (rows: PartModel[] | null | undefined) =>
  (rows ?? []).map((model) => ({ Id: model.Id, label: modelName(model, '-'), model }));

const { GET_PARTS_PRODUCT, GET_PARTS_MANUFACTURER, GET_PARTS_MODEL } = ApiEndpoints;

/** The four ways into the catalogue. */
const lookups = {
  part: lookup(GET_PARTS_PRODUCT, {
    ask: (Name) => ({ Name }),
    rowsOf: ({ PartListResult }) => named(PartListResult),
    countOf: ({ PartResult }) => PartResult?.TotalPages,
  }),
  maker: lookup(GET_PARTS_MANUFACTURER, {
    // The part chosen before goes along as PartsId; while none is chosen, null is sent. The text
    // is sent as it was typed.
    ask: (Name, { partId }) => ({ Name, PartsId: partId }),
    rowsOf: ({ PartsManufacturerListResult }) => named(PartsManufacturerListResult),
    countOf: ({ PartsManufacturerResult }) => PartsManufacturerResult?.TotalPages,
  }),
  modelName: lookup(GET_PARTS_MODEL, {
    ask: (ModelName, { makerId }) => ({ ModelName, ManufacturerId: makerId }),
    rowsOf: ({ PartsModelListResult }) => models(PartsModelListResult),
    countOf: ({ PartsModelResult }) => PartsModelResult?.TotalPages,
  }),
  modelNumber: lookup(GET_PARTS_MODEL, {
    ask: (ModelNo, { makerId }) => ({ ModelNo, ManufacturerId: makerId }),
    rowsOf: ({ PartsModelListResult }) => models(PartsModelListResult),
    countOf: ({ PartsModelResult }) => PartsModelResult?.TotalPages,
  }),
};

export type CatalogueField = keyof typeof lookups;

const PAGE = 5;

/** What the catalogue has for a text. */
export function useCatalogue(field: CatalogueField, text: string, chosen: Chosen, when: boolean) {
  const { endpoint, ask, rowsOf, countOf } = lookups[field];
  // Pages are counted from 1 here and from 0 in the request, so page 1 is sent as PageNum 0.
  return usePages(endpoint, (page) => ({ ...ask(text, chosen), PageSize: PAGE, PageNum: page - 1 }), rowsOf, {
    when,
    // An answer without a total counts as Infinity, so that a missing number isn't taken for an
    // end of the list.
    countOf: (data) => countOf(data) ?? Infinity,
  });
}
