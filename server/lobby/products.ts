export interface Product {
  shopid: string
  cash: string
  coins?: number
  boostDays?: number
}

const rows: readonly Product[] = [
  { shopid: 'coins_6', cash: '99.99', coins: 30_000_000, boostDays: 7 },
  { shopid: 'coins_5', cash: '49.99', coins: 12_000_000, boostDays: 3 },
  { shopid: 'coins_4', cash: '19.99', coins: 4_000_000, boostDays: 1 },
  { shopid: 'coins_3', cash: '9.99', coins: 1_600_000 },
  { shopid: 'coins_2', cash: '4.99', coins: 700_000 },
  { shopid: 'coins_1', cash: '1.99', coins: 250_000 },
]

/** What can be bought. Prices and coins are the server's; a client only names the product. */
export const PRODUCTS = {
  rows,
  lucky: [1, 2, 3, 4].map((sym) => ({ shopid: `lucky_${sym}`, cash: `${sym * 2 - 1}.99` })),
  wheel: { shopid: 'super_wheel', cash: '2.99' },
  piggy: { shopid: 'piggy', cash: '3.99' },
  offer: { shopid: 'secret_offer', cash: '0.99', coins: 200_000 } as Product,
}
