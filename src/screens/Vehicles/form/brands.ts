/*
 * Turns comma-separated lists of brands and models into suggestions for the vehicle form. listsOf
 * picks a brand list and a model table by the type of vehicle, entries cuts a list into names, and
 * brandsOf and modelsOf combine the two. The model table is looked up by the brand as the user
 * typed it, so its keys must be in small letters with no spaces around them. A brand can have
 * models without being suggested itself, as 'land rover' does among the cars.
 */
import { vehicleTypes } from '#/records/vehicles';

/** The brands on Bangladesh's roads. */
const carBrandList = `
  Toyota, Honda, Mitsubishi, Nissan, Suzuki, Mazda, Hyundai, Kia, Tata, Proton, Jeep, Volkswagen, Ford, Audi,
  Mercedes, BMW, Jaguar, Volvo, Chevrolet, Fiat, Ferrari, Porsche`;
const bikeBrandList = `
  Regal Raptor, TVS, Bajaj, Hero, Yamaha, Honda, Runner, Daelim, Suzuki, Walton, Rusi, Cafe Racer, Keeway, Mahindra,
  Rodeo, Puntero, Benelli, Dayun, Lifan, Exploit, Carino, MML, Singer, Victor-R, H Power, Znen, Xploit, LML, Hyosung,
  Power, Roadmaster, Zongshen, Emma, Race, Jailing, UM, Xingfu, Green Tiger, Kinlon, Vespa, Pegasus, Taro, Freedom,
  Piaggio, Akij, Aprilia, KTM, Wuyung, Beetle Bolt, Bennett, Haojin, Kawasaki, Italjet, Qjiang, SYM, Auge, Bir,
  Butterfly, CZ, FKM, Freedom Runner, Jamuna, Kinetic, Maxton, PHP, Omoto, Megelli, Zaara`;
const truckBusBrandList = `
  Toyota, Tata, Ashok Leyland, Isuzu, Mahindra, Nissan, Eicher, Mitsubishi, Hino, Dyna, Suzuki, JAC, Emma, Foton,
  Mazda, JMC, Daihatsu, T-King`;

/** Their models, by the brand in small letters. */
const carModelTable: Record<string, string> = {
  toyota: `
    Corolla, Allion, Premio, Axio, Fielder, Hiace, Noah, Aqua, Harrier, Prado, Lexus, Probox, Yaris, Camry, Carina,
    Corona, Land Cruiser, Prius, Starlet, C-HR, Vitz, Rush, Sprinter, Rav4, Corsa, Succeed, Avanza, Passo, Crown,
    Marc II, Auris, Vista, Spacio, Kluger, Alphard, Platz, Estima, X Assista, Wish, Voxy, Hiclass`,
  honda: 'Vezel, CR-V, Grace, Civic, Fit, Accord, Jade, City, HR-V, Airwave, Ascort, Shuttle, Integra, Insight',
  nissan: 'Xtrail, Sunny, BlueBird, Cefiro, Sylphy, Patrol, Navara, Carryboy, Tilda, Juke, March',
  mitsubishi: 'Pajero, Lancer, Outlander, GLX, RVR, V6',
  hyundai: 'Tucson, Sonata, Accent, H1, SantaFe',
  lexus: 'Harrier, RX, CT, LX',
  mazda: 'Axela, RX-8, MX-5, Other',
  suzuki: 'Swift, Alto, Wagon R, APV, Liana, Esteem, Omni, Zen',
  bmw: '5 Series, X5, X1, 3 Series, 320i, 520d, 7 Series, X3, X4',
  kia: 'Sportage, Picanto, Carens, Optima, Sorento, K9, Spectra',
  tata: 'Tiago, Nexon, Indigo, Nano, Safari, Other',
  mercedes: 'C200, CLA-Class, C-Class, E240, B160, E250',
  ford: 'Fiesta, Eco Sport, Ranger',
  daihatsu: 'Feroza, Ceria, Charade, Copen, Move, Rocky',
  'land rover': 'Defender, Discovery, Evoque',
  audi: 'A3, A6, Q7',
  proton: `
    Saga, Gen2, Waja, Preve 2016-2018, SAGA 2019-2022, Perosna 2020, Perosna, Signature 2022, X70 2021-2022, X50 2022`,
};
const bikeModelTable: Record<string, string> = {
  'regal raptor': 'Stellar, Daytona, Sport, GTXL, Spyder, DTM XL, Demark, GTR, AJS, Bobber',
  tvs: 'Apache RTR, Metro, Stryker, Wego, XL, Phoenix, Victor, Sport, Flame, Jupiter, Startcity Plus',
  bajaj: 'Pulsar, Discover, Platina, CT 100, V15, Avenger 150 Street, Boxer, XCD, Byk, M80, Caliber, Chetak, KB',
  hero: `
    Hunk, Glamour, Splendor, CBZ Xtreme, Passion Pro, Ignitor, HF Deluxe, Passion, Achiever, Pleasure, Dawn,
    Xtreme Sports, Maestro Edge, Duet`,
  yamaha: 'FZS, Fazer, RX, YZF R15, Enticer, FZ, Libero, SZ RR, X MAX R15, Saluto, Alfa, M-SLAZ, NMax, Ray, XSR 155',
  honda: `
    CBR, CD, LIVO, CDI, Hornet, Trigger, CG125, Shine, Dream Neo, H100S, Unicorn, X Blade, Dio, XL, Activa, Stunner,
    Twister`,
  runner: `
    Bullet, KnightRider, Royal, Turbo 125, Kite, Cheetah, Bike RT, Freedom, Deluxe, F-100 6A, AD 80s Alloy, Duronto,
    UM Nitrox`,
  daelim: 'Daystar, DS',
  suzuki: 'Gixxer, Hayate, GSX, Intruder, GS, Access, Lets',
  walton: 'Fusion, Cruize, Xplore, Stylex, Leo, Prism, Ranger',
  rusi: 'KR150, KR 125, KRZ, Raider DL150, XL 2017',
  keeway: 'RKS, Magnet 100, Superlight 150, RKV 150, CBS 150, RKR 150, Dayang Runner, Haojue',
  mahindra: 'Centuro, Gusto',
};

/**
 * The lists run over several lines, so a comma followed by either a space or a line break has to
 * separate two names. A comma with no white space after it does not, and the space in 'Land
 * Cruiser' does not either. An empty or absent list splits into a single empty text, which the
 * filter drops, so the result is [].
 */
const entries = (list = '') => list.trim().split(/,\s+/).filter(Boolean);

/** The lists that fit a kind of vehicle; 6 is one that only the back end gives. */
function listsOf(type: number) {
  // Tested before the range below, which would give a bike the car lists if its number were 6 or
  // less.
  if (type === vehicleTypes.bike) return { brands: bikeBrandList, models: bikeModelTable };
  if (type <= 6) return { brands: carBrandList, models: carModelTable };
  // These types have brands but no model table, so modelsOf gives [] whatever the brand.
  return { brands: truckBusBrandList, models: {} };
}

export const brandsOf = (type: number) => entries(listsOf(type).brands);

/** The models of a brand, however it was typed; none when they are not known. */
export function modelsOf(type: number, brand: string) {
  const { models } = listsOf(type);
  // ' Land Rover ' becomes 'land rover', which is how the keys are written.
  const name = brand.trim().toLowerCase();
  // Only the table's own keys count. A plain lookup of 'constructor' would find a function
  // inherited from Object, and entries would then throw because a function has no trim.
  return Object.hasOwn(models, name) ? entries(models[name]) : [];
}
