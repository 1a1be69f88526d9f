/** The query for the chart, as the stages of an aggregation: a product's approved minimums of one year, by month. */
export const chart = (year: string, store: string, ean: string, sku: string) => [
  {
    $match: {
      type: 'aem',
      state: 'COMPLETED',
      store,
      internal_status: 'COMPLETED',
      created_at: {
        $gte: `${year}-01-01T00:00:00Z`,
        $lt: `${Number.parseInt(year, 10) + 1}-01-01T00:00:00Z`,
      },
      ean,
      sku,
    },
  },
  { $addFields: { month: { $month: '$created_at' } } },
  {
    $group: {
      _id: '$month',
      // The highest approved one, despite its name: what goes to the service stays as it is.
      maxMinimumStockProposed: { $max: '$minimum_stock_approved' },
      maxMinimumStockCurrent: { $max: '$minimum_stock_current' },
    },
  },
  {
    $project: {
      _id: 0,
      month: '$_id',
      minimum_stock_approved: '$maxMinimumStockProposed',
      minimum_stock_old: '$maxMinimumStockCurrent',
    },
  },
  { $sort: { month: 1 } },
];
