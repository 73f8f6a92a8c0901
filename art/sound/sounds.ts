/*
 * Gathers every effect and piece of music into one table from file path to recipe. Scores become
 * recipes through `music` or `free`, effects arrive as ready records, and `inFolder` turns the
 * short names of both into paths before all are spread into `SOUNDS`. When two entries have the
 * same path, the later one silently replaces the earlier: within a game's folder the music comes
 * after the effects and would win over an effect of the same name. The tests go through this
 * table, so a sound that is added here is checked for its range, its length if it loops, and its
 * rendered file.
 */
import { game00085 } from './effects/aurora'
import { coinPick } from './effects/coin_pick'
import { game00061 } from './effects/corgi'
import { game00080 } from './effects/cowbelle'
import { game00034 } from './effects/disco'
import { game00110 } from './effects/ewe'
import { game00016 } from './effects/fiesta'
import { game00005, game00007, game00022, game00029, game00050, game00060 } from './effects/games'
import { game00097 } from './effects/goat'
import { game00044 } from './effects/hen'
import { game00035 } from './effects/inky'
import { jackpot } from './effects/jackpot'
import { game00107 } from './effects/lantern'
import { lobbyEffects } from './effects/lobby'
import { game00013 } from './effects/maple'
import { game00086 } from './effects/mustang'
import { game00065 } from './effects/neon'
import { game00027 } from './effects/palace'
import { game00105 } from './effects/panda'
import { game00102 } from './effects/penguin'
import { game00019 } from './effects/pharaoh'
import { game00066 } from './effects/raccoon'
import { game00104 } from './effects/rex'
import { game00112 } from './effects/seal'
import { slotStyle } from './effects/slot_style'
import { chinese, chineseFourLevels, common, jazz } from './effects/styles'
import { game00073 } from './effects/sugarplum'
import { game00009 } from './effects/swamp'
import { game00078 } from './effects/tiki'
import { bearBase } from './music/bear_base'
import { bearFeature } from './music/bear_feature'
import { campChoice } from './music/camp_choice'
import { coinsNear, coinsPick } from './music/coins'
import { corgiBase } from './music/corgi_base'
import { corgiFeature } from './music/corgi_feature'
import { cowbelleBase } from './music/cowbelle_base'
import { cowbelleChoice } from './music/cowbelle_choice'
import { cowbelleFeature } from './music/cowbelle_feature'
import { dailyWheel } from './music/daily_wheel'
import { discoBase } from './music/disco_base'
import { discoFeature } from './music/disco_feature'
import { emberBase } from './music/ember_base'
import { emberFeature } from './music/ember_feature'
import { eweBase } from './music/ewe_base'
import { eweFeature } from './music/ewe_feature'
import { fiestaBase } from './music/fiesta_base'
import { fiestaFeature } from './music/fiesta_feature'
import { foxBase } from './music/fox_base'
import { foxChoice } from './music/fox_choice'
import { foxFeature } from './music/fox_feature'
import { goatBase } from './music/goat_base'
import { goatFinal } from './music/goat_final'
import { goatTown } from './music/goat_town'
import { goatVillage } from './music/goat_village'
import { henBase } from './music/hen_base'
import { henFeature } from './music/hen_feature'
import { inkyBase } from './music/inky_base'
import { inkyFeature } from './music/inky_feature'
import { lanternBase } from './music/lantern_base'
import { lanternFeature } from './music/lantern_feature'
import { login } from './music/login'
import { luckyBuy } from './music/lucky_buy'
import { macawBase } from './music/macaw_base'
import { macawFeature } from './music/macaw_feature'
import { mapleBase } from './music/maple_base'
import { mapleChoice } from './music/maple_choice'
import { mapleFeature } from './music/maple_feature'
import { mustangBase } from './music/mustang_base'
import { mustangFeature } from './music/mustang_feature'
import { neonBase } from './music/neon_base'
import { neonFeature } from './music/neon_feature'
import { palaceBase } from './music/palace_base'
import { palaceFeature } from './music/palace_feature'
import { pandaBase } from './music/panda_base'
import { pandaFeature } from './music/panda_feature'
import { penguinBase } from './music/penguin_base'
import { penguinFeature } from './music/penguin_feature'
import { pharaohBase } from './music/pharaoh_base'
import { pharaohFeature } from './music/pharaoh_feature'
import { raccoonBase } from './music/raccoon_base'
import { raccoonFeature } from './music/raccoon_feature'
import { rexBase } from './music/rex_base'
import { rexFeature } from './music/rex_feature'
import { riverBase } from './music/river_base'
import { riverFeature } from './music/river_feature'
import { sealBase } from './music/seal_base'
import { sealFeature } from './music/seal_feature'
import { streetFirst } from './music/street_first'
import { streetSecond } from './music/street_second'
import { streetThird } from './music/street_third'
import { sugarplumBase } from './music/sugarplum_base'
import { sugarplumFeature } from './music/sugarplum_feature'
import { swampBase } from './music/swamp_base'
import { swampFeature } from './music/swamp_feature'
import { teaching } from './music/teaching'
import { theatreBase } from './music/theatre_base'
import { theatreFeature } from './music/theatre_feature'
import { tikiBase } from './music/tiki_base'
import { tikiBoth } from './music/tiki_both'
import { tikiFeature } from './music/tiki_feature'
import { wildBase } from './music/wild_base'
import { wildFeature } from './music/wild_feature'
import { wolfBase } from './music/wolf_base'
import { wolfFeature } from './music/wolf_feature'
import { worldMap } from './music/world_map'
import { FREE_LOUDNESS, type Recipe } from './toolkit/recipe'
import { fromFullest, type Score } from './toolkit/score'

/**
 * Makes a recipe that plays the score from its written beginning and repeats it. It sets no
 * loudness of its own, unlike `free`. The `loop` flag also decides how the tests treat the recipe:
 * a looping piece has to last between 45 and 75 seconds and keep clear of long half-tone clashes,
 * and outside bgm/ it must also go with the notes that the effects share. A score that is too
 * short or too long for this has to be changed itself, as nothing here trims it.
 */
const music = (score: Score): Recipe => ({ score, loop: true })
/** The music of a free game begins with its theme in full. */
const free = (score: Score): Recipe => ({ score: fromFullest(score), loop: true, loudness: FREE_LOUDNESS })

/**
 * Puts the folder before each name and ".mp3" after it and leaves the recipes as they are:
 * `LogInBackground` in `bgm` becomes "bgm/LogInBackground.mp3". The names go into the path letter
 * by letter, so a change of capitals, as between `luckydraw_background` and
 * `Luckydraw_background`, means another file. The folder matters beyond the path, since the tests
 * know the pieces that needn't go with the effects by the prefix "bgm/". Calling it twice with one
 * folder merges the two sets in `SOUNDS`, with the later recipe kept where names meet.
 */
const inFolder = (folder: string, recipes: Record<string, Recipe>): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(recipes).map(([name, recipe]) => [`${folder}/${name}.mp3`, recipe]))

/** Every sound file below the sound folder and how it is made. */
export const SOUNDS: Record<string, Recipe> = {
  ...inFolder('bgm', {
    LogInBackground: music(login),
    ScenesBackground01: music(streetFirst),
    ScenesBackground02: music(streetSecond),
    ScenesBackground03: music(streetThird),
    TeachingBackground: music(teaching),
    LuckyBuyBackground: music(luckyBuy),
    DailyBackground: music(dailyWheel),
    ChoiceBackground: music(campChoice),
    WorldmapBackground: music(worldMap),
  }),
  ...inFolder('sfx', lobbyEffects),
  ...inFolder('common-4lv', slotStyle(common)),
  ...inFolder('jazz-4lv', slotStyle(jazz)),
  ...inFolder('chinese-4lv', slotStyle(chineseFourLevels)),
  ...inFolder('chinese', slotStyle(chinese)),
  ...inFolder('jackpot', jackpot),
  ...inFolder('jp414', { ...coinPick, JackpotBackground: music(coinsPick), Snare: music(coinsNear) }),
  ...inFolder('qvr-app-00005', {
    ...game00005,
    BaseBackground: music(foxBase),
    FeatureBackground: free(foxFeature),
    luckydraw_background: music(foxChoice),
  }),
  ...inFolder('qvr-app-00007', {
    ...game00007,
    BaseBackground: music(wildBase),
    FeatureBackground: free(wildFeature),
  }),
  ...inFolder('qvr-app-00009', {
    ...game00009,
    BaseBackground: music(swampBase),
    FeatureBackground: free(swampFeature),
  }),
  ...inFolder('qvr-app-00013', {
    ...game00013,
    BaseBackground: music(mapleBase),
    FeatureBackground: free(mapleFeature),
    Luckydraw_background: music(mapleChoice),
  }),
  ...inFolder('qvr-app-00016', {
    ...game00016,
    BaseBackground: music(fiestaBase),
    FeatureBackground: free(fiestaFeature),
  }),
  ...inFolder('qvr-app-00019', {
    ...game00019,
    BaseBackground: music(pharaohBase),
    FeatureBackground: free(pharaohFeature),
  }),
  ...inFolder('qvr-app-00022', {
    ...game00022,
    BaseBackground: music(theatreBase),
    FeatureBackground: free(theatreFeature),
  }),
  ...inFolder('qvr-app-00025', {
    BaseBackground: music(emberBase),
    FeatureBackground: free(emberFeature),
  }),
  ...inFolder('qvr-app-00027', {
    ...game00027,
    BaseBackground: music(palaceBase),
    FeatureBackground: free(palaceFeature),
  }),
  ...inFolder('qvr-app-00029', {
    ...game00029,
    BaseBackground: music(bearBase),
    FeatureBackground: free(bearFeature),
  }),
  ...inFolder('qvr-app-00034', {
    ...game00034,
    BaseBackground: music(discoBase),
    FeatureBackground: free(discoFeature),
  }),
  ...inFolder('qvr-app-00035', {
    ...game00035,
    BaseBackground: music(inkyBase),
    FeatureBackground: free(inkyFeature),
  }),
  ...inFolder('qvr-app-00044', {
    ...game00044,
    BaseBackground: music(henBase),
    FeatureBackground: free(henFeature),
  }),
  ...inFolder('qvr-app-00050', {
    ...game00050,
    BaseBackground: music(riverBase),
    FeatureBackground: free(riverFeature),
  }),
  ...inFolder('qvr-app-00060', {
    ...game00060,
    BaseBackground: music(macawBase),
    FeatureBackground: free(macawFeature),
  }),
  ...inFolder('qvr-app-00061', {
    ...game00061,
    BaseBackground: music(corgiBase),
    FeatureBackground: free(corgiFeature),
  }),
  ...inFolder('qvr-app-00065', {
    ...game00065,
    BaseBackground: music(neonBase),
    FeatureBackground: free(neonFeature),
  }),
  ...inFolder('qvr-app-00080', {
    ...game00080,
    BaseBackground: music(cowbelleBase),
    FeatureBackground: free(cowbelleFeature),
    Luckydraw_background: music(cowbelleChoice),
  }),
  ...inFolder('qvr-app-00066', {
    ...game00066,
    BaseBackground: music(raccoonBase),
    FeatureBackground: free(raccoonFeature),
  }),
  ...inFolder('qvr-app-00085', {
    ...game00085,
    BaseBackground: music(wolfBase),
    FeatureBackground: free(wolfFeature),
  }),
  ...inFolder('qvr-app-00110', {
    ...game00110,
    BaseBackground: music(eweBase),
    FeatureBackground: free(eweFeature),
  }),
  ...inFolder('qvr-app-00112', {
    ...game00112,
    BaseBackground: music(sealBase),
    FeatureBackground: free(sealFeature),
  }),
  ...inFolder('qvr-app-00086', {
    ...game00086,
    BaseBackground: music(mustangBase),
    FeatureBackground: free(mustangFeature),
  }),
  ...inFolder('qvr-app-00073', {
    ...game00073,
    BaseBackground: music(sugarplumBase),
    FeatureBackground: free(sugarplumFeature),
  }),
  ...inFolder('qvr-app-00097', {
    ...game00097,
    BaseBackground: music(goatBase),
    FeatureBackground01: free(goatVillage),
    FeatureBackground02: free(goatTown),
    FeatureBackground03: free(goatFinal),
  }),
  ...inFolder('qvr-app-00102', {
    ...game00102,
    BaseBackground: music(penguinBase),
    FeatureBackground: free(penguinFeature),
  }),
  ...inFolder('qvr-app-00078', {
    ...game00078,
    BaseBackground: music(tikiBase),
    FeatureBackground: free(tikiFeature),
    FeatureBackground2: free(tikiBoth),
  }),
  ...inFolder('qvr-app-00104', {
    ...game00104,
    BaseBackground: music(rexBase),
    FeatureBackground: free(rexFeature),
  }),
  ...inFolder('qvr-app-00105', {
    ...game00105,
    BaseBackground: music(pandaBase),
    FeatureBackground: free(pandaFeature),
  }),
  ...inFolder('qvr-app-00107', {
    ...game00107,
    BaseBackground: music(lanternBase),
    FeatureBackground: free(lanternFeature),
  }),
}
