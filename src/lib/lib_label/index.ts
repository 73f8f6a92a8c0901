export { CurrencySymbolChar } from './currency'
export { fontList, GetTTF } from './fonts'
export { SymbolNumber } from './symbol_number'
