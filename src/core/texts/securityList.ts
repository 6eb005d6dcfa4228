export const securityList = {
  price: 'Price',
  changePct: '% Change',
  change1D: '1D Change',
  relVol: 'Rel Vol',
  not_available: 'N/A',
  no_data: 'No data available',
  volume: 'Volume',
};
