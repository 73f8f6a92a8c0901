/**
 * Keeps a full set of texts for each language code and finds it by own keys alone, so an inherited
 * name such as `constructor` gives English instead of a function.
 */
export interface Texts {
  GameReady: string
  ErrorInfo: string
  Credit: string
  DemoMode: string
  Always: string
  TillBonus: string
}

/**
 * One object shared by `eng`, `mys`, `esp` and the fallback: a change to it shows in all of them.
 */
const ENGLISH: Texts = {
  GameReady: 'Game Ready',
  ErrorInfo: 'Network is disconnected',
  Credit: 'Credit',
  DemoMode: 'DEMO',
  Always: 'Always',
  TillBonus: 'Till Bonus',
}

/** The games' own few texts by language code. */
export const LanguagesText: Readonly<Record<string, Texts>> = {
  eng: ENGLISH,
  sch: {
    GameReady: 'Game Ready',
    ErrorInfo: '网路断线 ',
    Credit: '彩分',
    DemoMode: '试玩',
    Always: '连续转',
    TillBonus: '直到免费转',
  },
  tch: {
    GameReady: 'Game Ready',
    ErrorInfo: '網路斷線',
    Credit: '彩分',
    DemoMode: '試玩',
    Always: '連續轉',
    TillBonus: '直到免費轉',
  },
  mys: ENGLISH,
  esp: ENGLISH,
}

/** English for a language that isn't known. */
export const textsOf = (language: string): Texts =>
  Object.hasOwn(LanguagesText, language) ? LanguagesText[language]! : ENGLISH
