/** The catalogue as tables: "|" parts the columns and ";" the things in a list. Each text is Bengali, then English. */

/** Id, parent, name, picture, and the fee for services that come to the customer; "-" where they don't. */
export const categories = `
72  | 0   | গাড়ির সার্ভিস | Car Services | home_screen/category_car.png | -
73  | 0   | মোটরসাইকেল সার্ভিস | Motor Bike Services | home_screen/category_motorbike.png | -
74  | 0   | ইন্স্যুরেন্স/পেপারওয়ার্ক | Insurance/Paperwork | home_screen/category_documents.png | -
80  | 72  | ক্লিনিং | Cleaning | icons/cleaning.png | 150
82  | 72  | ইঞ্জিন সার্ভিসিং | Engine Servicing | icons/engine.png | 200
105 | 72  | এসি | AC | icons/ac.png | -
121 | 72  | এলপিজি/সিএনজি | LPG/CNG | services/gas_tank_regular.png | -
140 | 72  | পেইন্ট | Paint | icons/painting.png | -
149 | 72  | ব্রেক | Brakes | order_screen/task.png | -
160 | 72  | সাসপেনশন ও স্টিয়ারিং | Suspension and Steering | icons/Parts_Default.png | -
163 | 72  | টায়ার ও হুইল | Tyres and Wheels | ResourceSharing/tire.png | 200
167 | 72  | ব্যাটারি ও ইলেকট্রিক্যাল | Battery and Electrical | Parts/SparkPlug.png | 200
201 | 72  | লাইট ও গ্লাস | Lights and Glass | icons/caricon3.png | -
202 | 72  | ফুয়েল ও সাইলেন্সার | Fuel and Exhaust | services/history_refuelling.png | -
236 | 72  | গিয়ার ও ক্লাচ | Gear and Clutch | ResourceSharing/toolbox.png | -
81  | 72  | ইন্টেরিওর ও লক | Interior and Locks | services/paint_plain.png | -
150 | 72  | বডি রিপেয়ার | Body Repair | services/paint_plain.png | -
151 | 72  | ইঞ্জিন ওভারহলিং | Engine Overhaul | icons/engine.png | -
224 | 72  | হেলথ চেকআপ | Health Checkup | services/health_check_types.png | 200
225 | 72  | লকডাউন কেয়ার | Lockdown Care | icons/caricon3.png | 200
230 | 72  | ট্রাক/বাস | Truck/Bus | icons/truck.png | -
231 | 230 | ট্রাক/বাসের ইঞ্জিন | Truck/Bus Engine | icons/engine.png | -
232 | 230 | ট্রাক/বাসের ব্রেক | Truck/Bus Brakes | order_screen/task.png | -
234 | 230 | ট্রাক/বাসের চাকা ও সাসপেনশন | Truck/Bus Wheels and Suspension | ResourceSharing/tire.png | -
241 | 230 | ট্রাক/বাসের ইলেকট্রিক্যাল | Truck/Bus Electrical | Parts/SparkPlug.png | -
229 | 73  | বাইক রিপেয়ার | Bike Repair | icons/bike.png | -
266 | 1   | সারা বছরের কেয়ার | Care for a Year | services/shortcut_calendar.png | -
`;

/** Id, parent, name, price, what is included, and a picture if it has its own. */
export const services = `
40  | 72  | জেনারেল ট্রাবলশুটিং | General Troubleshooting | 500 | সমস্যা শুনে পরীক্ষা; স্ক্যানার দিয়ে কোড দেখা; রিপেয়ার এর কোটেশন | The problem heard and looked into; fault codes read; a quotation for the repair | order_screen/task.png
222 | 72  | কার রিপেয়ার | Car Repair | 500 | গাড়ির পরীক্ষা; রিপেয়ার এর কোটেশন; রিপেয়ার ওয়ারেন্টি | The car checked; a quotation for the repair; repair warranty | ResourceSharing/toolbox.png
7   | 72  | রোডসাইড হেল্প | Roadside Help | 500 | জাম্প স্টার্ট; চাকা বদল; ছোটখাটো রিপেয়ার | Jump start; wheel change; small repairs | icons/warning.png
90  | 72  | জরুরি মেকানিক | Emergency Mechanic | 800 | এক ঘণ্টার মধ্যে মেকানিক; রাস্তায় প্রাথমিক রিপেয়ার | A mechanic within the hour; first repairs on the spot | ResourceSharing/toolbox.png
196 | 72  | ডিজিটাল রিফুয়েল | Digital Refuel | 0 | পার্টনার ফুয়েল স্টেশন থেকে রিফুয়েল; ফুয়েল এর পরিমাণ ভেরিফাই | Fuel at partner stations; the amount verified | services/history_refuelling.png
213 | 72  | সাবস্ক্রিপশন প্যাকেজ | Subscription Package | 0 | সারা বছরের সার্ভিস এক প্যাকেজে; পছন্দমতো তারিখ | A year of services in one package; dates of your choice | services/shortcut_calendar.png
235 | 72  | পাইলোট্রা | Pilotra | 5400 | ড্রাইভিং মনিটরিং; ট্রিপ ও ভিডিও | Driving monitored; trips and videos | other/steadix_icon.png
263 | 72  | ঈদযাত্রা চেকআপ | Eid Journey Checkup | 1500 | টায়ার, ব্রেক ও লাইট পরীক্ষা; সব ফ্লুইড টপ আপ; পথে লাগবে এমন পার্টসের তালিকা | Tyres, brakes and lights checked; all fluids topped up; a list of parts for the way | services/health_check_types.png

2   | 80  | কার ওয়াশ | Car Wash | 600 | ফোম ওয়াশ; চাকা ও বডির নিচে ক্লিনিং; ভেতরে ভ্যাকুয়াম | Foam wash; wheels and underbody cleaned; vacuumed inside | icons/cleaning.png
3   | 80  | ইন্টেরিওর ক্লিনিং | Interior Cleaning | 2500 | সিট ও রুফ শ্যাম্পু; ড্যাশবোর্ড পলিশ; দুর্গন্ধ দূর | Seats and roof shampooed; dashboard polished; smells removed | icons/cleaning.png
4   | 80  | পলিশ | Polish | 3500 | ক্লে বার ট্রিটমেন্ট; মেশিন পলিশ; ওয়াক্স কোটিং | Clay bar treatment; machine polish; wax coating | services/paint_pearl.png
5   | 80  | ফোম ওয়াশ ও ভ্যাকুয়াম | Foam Wash and Vacuum | 450 | ফোম ওয়াশ; ভ্যাকুয়াম; টায়ার পলিশ | Foam wash; vacuum; tyre polish | icons/cleaning.png
302 | 80  | ইঞ্জিন বে ক্লিনিং | Engine Bay Cleaning | 900 | ডিগ্রিজার ওয়াশ; শুকিয়ে ড্রেসিং | Degreased and washed; dried and dressed | icons/engine.png
303 | 80  | হেডলাইট রিস্টোরেশন | Headlight Restoration | 1200 | দাগ ঘষে তোলা; পলিশ; ইউভি কোটিং | Haze sanded off; polished; UV coating
304 | 80  | গ্লাস ট্রিটমেন্ট | Glass Treatment | 800 | পানির দাগ তোলা; রেইন রিপেলেন্ট কোটিং | Water marks removed; rain repellent coating
305 | 80  | আন্ডারবডি কোটিং | Underbody Coating | 4500 | প্রেশার ওয়াশ; মরিচা তোলা; রাবার কোটিং | Pressure wash; rust removed; rubber coating
306 | 80  | ভাইরাস ও দুর্গন্ধমুক্ত কেবিন | Cabin Disinfection | 700 | ফগিং; এসি ডাক্ট পরিষ্কার | Fogging; AC ducts cleaned

311 | 82  | ইঞ্জিন অয়েল চেঞ্জ | Engine Oil Change | 400 | পুরোনো অয়েল বের করা; নতুন অয়েল ভরা; লিক পরীক্ষা | Old oil drained; new oil filled; checked for leaks | Parts/OilFilter.png
312 | 82  | ইঞ্জিন টিউন আপ | Engine Tune Up | 1800 | থ্রটল বডি ক্লিনিং; স্পার্ক প্লাগ পরীক্ষা; স্ক্যান ও রিসেট | Throttle body cleaned; spark plugs checked; scan and reset
313 | 82  | ইঞ্জিন স্ক্যান | Engine Scan | 500 | সব কন্ট্রোল ইউনিটের কোড; প্রিন্ট করা রিপোর্ট | Codes of all control units; a printed report

106 | 105 | এসি সার্ভিসিং (বেসিক) | AC Servicing (Basic) | 1500 | কনডেনসার ও ফিল্টার ক্লিনিং; গ্যাসের চাপ পরীক্ষা; কুলিং টেস্ট | Condenser and filter cleaned; gas pressure checked; cooling test
107 | 105 | এসি সার্ভিসিং (ফুল) | AC Servicing (Full) | 4500 | ড্যাশবোর্ড খুলে ইভাপোরেটর ক্লিনিং; গ্যাস রিফিল; কম্প্রেসর অয়েল | Evaporator cleaned behind the dashboard; gas refill; compressor oil
108 | 105 | এসি গ্যাস রিফিল | AC Gas Refill | 2200 | লিক পরীক্ষা; ভ্যাকুয়াম; R134a গ্যাস | Leak test; vacuum; R134a gas
111 | 105 | এসি ট্রাবলশুটিং | AC Troubleshooting | 600 | ঠান্ডা না হওয়ার কারণ বের করা; রিপেয়ার এর কোটেশন | The reason for weak cooling found; a quotation for the repair

100 | 121 | এলপিজি কনভার্শন | LPG Conversion | 45000 | কিট ও সিলিন্ডার; ফিটিং ও টিউনিং; ১ বছরের ওয়ারেন্টি | Kit and cylinder; fitting and tuning; 1 year of warranty | services/gas_kit.png
123 | 121 | এলপিজি সার্ভিসিং | LPG Servicing | 1200 | ফিল্টার চেঞ্জ; লিক পরীক্ষা; টিউনিং | Filters changed; leak test; tuning | services/gas_kit.png
124 | 121 | সিএনজি সার্ভিসিং | CNG Servicing | 1000 | রিডিউসার ক্লিনিং; লিক পরীক্ষা; টিউনিং | Reducer cleaned; leak test; tuning | services/gas_kit.png
125 | 121 | সিলিন্ডার রিটেস্ট | Cylinder Retest | 3000 | চাপ পরীক্ষা; সার্টিফিকেট | Pressure test; certificate

132 | 140 | ফুল বডি পেইন্ট | Full Body Paint | 55000 | পুরোনো পেইন্ট ঘষা; প্রাইমার ও কালার; ক্লিয়ার কোট | Old paint sanded; primer and colour; clear coat | icons/painting.png
141 | 140 | স্ক্র্যাচ রিমুভাল | Scratch Removal | 1500 | হালকা দাগ পলিশ; কালার টাচ আপ | Light scratches polished out; colour touched up
301 | 140 | সিরামিক কোটিং | Ceramic Coating | 18000 | পেইন্ট কারেকশন; দুই স্তর কোটিং; ২ বছরের ওয়ারেন্টি | Paint correction; two layers of coating; 2 years of warranty | services/paint_pearl.png

331 | 163 | হুইল অ্যালাইনমেন্ট | Wheel Alignment | 1000 | কম্পিউটার অ্যালাইনমেন্ট; আগে ও পরের রিপোর্ট | Computer alignment; a report before and after
332 | 163 | হুইল ব্যালেন্সিং | Wheel Balancing | 800 | চার চাকা; ওজন সহ | Four wheels; weights included
333 | 163 | চাকার পাংচার রিপেয়ার | Puncture Repair | 250 | টিউবলেস প্লাগ; চাপ পরীক্ষা | Tubeless plug; pressure checked
334 | 163 | টায়ার রোটেশন | Tyre Rotation | 400 | চার চাকার জায়গা বদল; চাপ পরীক্ষা | The four wheels swapped; pressure checked
335 | 163 | নাইট্রোজেন গ্যাস | Nitrogen Fill | 200 | চার চাকা ও স্পেয়ার | Four wheels and the spare one
336 | 163 | রিম সোজা করা | Rim Straightening | 1200 | বাঁকা রিম সোজা করা; ব্যালেন্সিং | A bent rim straightened; balancing

341 | 167 | জাম্প স্টার্ট | Jump Start | 500 | গাড়ির কাছে এসে স্টার্ট; ব্যাটারি পরীক্ষা | Started where the car stands; battery checked
342 | 167 | ব্যাটারি চার্জ | Battery Charging | 350 | পানি ও টার্মিনাল পরীক্ষা; ধীরে চার্জ | Water and terminals checked; slow charge
343 | 167 | নতুন ব্যাটারি | New Battery | 9500 | ৬০ অ্যাম্পিয়ার ব্যাটারি; ফিটিং; ১৮ মাসের ওয়ারেন্টি | A 60 ampere battery; fitting; 18 months of warranty

351 | 150 | দুর্ঘটনার পর রিপেয়ার | Accident Repair | 25000 | ক্ষতির তালিকা; ডেন্টিং ও পেইন্ট; পার্টস চেঞ্জ | A list of the damage; denting and paint; parts changed
352 | 150 | দরজার ডেন্টিং | Door Denting | 3500 | টোল সোজা করা; পেইন্টের জন্য তৈরি | Dents pulled; made ready for paint
353 | 150 | বাম্পার রিপেয়ার | Bumper Repair | 4000 | জোড়া লাগানো; ফিনিশিং ও পেইন্ট | Cracks joined; finished and painted
354 | 150 | মরিচা রিপেয়ার | Rust Repair | 8000 | মরিচা কেটে ফেলা; নতুন শিট; কোটিং | Rust cut out; new sheet; coating

361 | 151 | ফুল ওভারহলিং | Full Overhaul | 60000 | ইঞ্জিন খুলে পরীক্ষা; পিস্টন, রিং ও বেয়ারিং; ৬ মাসের ওয়ারেন্টি | Engine opened and measured; pistons, rings and bearings; 6 months of warranty
362 | 151 | হেড গ্যাসকেট চেঞ্জ | Head Gasket Change | 15000 | হেড সমান করা; নতুন গ্যাসকেট; কুল্যান্ট | Head resurfaced; new gasket; coolant
363 | 151 | গিয়ারবক্স ওভারহলিং | Gearbox Overhaul | 35000 | গিয়ারবক্স খুলে পরীক্ষা; প্লেট ও সিল চেঞ্জ | Gearbox opened and checked; plates and seals changed

70  | 224 | বেসিক হেলথ চেকআপ | Basic Health Checkup | 500 | ১২টি পয়েন্ট পরীক্ষা; হেলথ রিপোর্ট | 12 points checked; a health report | services/health_check_types.png
171 | 224 | ফুল হেলথ চেকআপ | Full Health Checkup | 2000 | ৬০টি পয়েন্ট পরীক্ষা; স্ক্যান রিপোর্ট; পরামর্শ | 60 points checked; a scan report; advice | services/health_check_types.png

226 | 225 | স্টার্ট প্যাকেজ | Start Package | 1500 | ব্যাটারি চার্জ; টায়ারের চাপ; ইঞ্জিন পরীক্ষা | Battery charged; tyre pressure; engine checked
227 | 225 | কেয়ার প্যাকেজ | Care Package | 3500 | স্টার্ট প্যাকেজের সব; ইঞ্জিন অয়েল চেঞ্জ; ফোম ওয়াশ | All of the start package; engine oil change; foam wash
228 | 225 | ফুল কেয়ার প্যাকেজ | Full Care Package | 6500 | কেয়ার প্যাকেজের সব; ইন্টেরিওর ক্লিনিং; এসি সার্ভিসিং | All of the care package; interior cleaning; AC servicing

223 | 73  | বাইক সার্ভিসিং | Bike Servicing | 900 | ফোম ওয়াশ; চেইন ও ব্রেক এডজাস্ট; ফিল্টার ক্লিনিং | Foam wash; chain and brakes adjusted; filter cleaned | icons/bike.png
86  | 73  | বাইক ট্রাবলশুটিং | Bike Troubleshooting | 300 | সমস্যা শুনে পরীক্ষা; রিপেয়ার এর কোটেশন | The problem heard and looked into; a quotation for the repair | icons/bike.png
216 | 73  | বাইক ফোম ওয়াশ | Bike Foam Wash | 150 | ফোম ওয়াশ; চেইন লুব | Foam wash; chain lubricated | icons/bike.png

68  | 74  | কার ইন্স্যুরেন্স | Car Insurance | 0 | ফার্স্ট ও থার্ড পার্টি; কাগজ বাসায় ডেলিভারি | Comprehensive and third party; papers delivered | icons/CarInsurance.png
69  | 74  | বাইক ইন্স্যুরেন্স | Bike Insurance | 0 | ফার্স্ট ও থার্ড পার্টি; কাগজ বাসায় ডেলিভারি | Comprehensive and third party; papers delivered | icons/BikeInsurance.png
119 | 74  | ফিটনেস ও ট্যাক্স টোকেন | Fitness and Tax Token | 0 | সরকারি ফি জমা; গাড়ি দেখানো; কাগজ ডেলিভারি | Government fees paid; the vehicle shown; papers delivered | home_screen/category_documents.png

39  | 266 | এসি সার্ভিসিং | AC Servicing | 1500 | কনডেনসার ও ফিল্টার ক্লিনিং; কুলিং টেস্ট | Condenser and filter cleaned; cooling test | icons/ac.png
61  | 266 | রোডসাইড হেল্প | Roadside Help | 1000 | বছরে দুই বার; দিনরাত | Twice a year; day and night | icons/warning.png
183 | 266 | বাইক সাবস্ক্রিপশন | Bike Subscription | 0 | সারা বছরের বাইক সার্ভিস | A year of bike services
185 | 266 | হুইল ও ব্রেক সার্ভিসিং | Wheel and Brake Servicing | 1800 | চার চাকা খুলে ক্লিনিং; ব্রেক এডজাস্ট | Four wheels taken off and cleaned; brakes adjusted | ResourceSharing/tire.png
191 | 266 | কার সাবস্ক্রিপশন | Car Subscription | 0 | সারা বছরের কার সার্ভিস | A year of car services
194 | 266 | কার সাবস্ক্রিপশন | Car Subscription | 0 | সারা বছরের কার সার্ভিস | A year of car services
214 | 266 | বাইক সাবস্ক্রিপশন | Bike Subscription | 0 | সারা বছরের বাইক সার্ভিস | A year of bike services
217 | 266 | বাইক ফুল সার্ভিস | Bike Full Service | 1200 | ইঞ্জিন, চেইন ও ব্রেক সার্ভিসিং | Engine, chain and brakes serviced | icons/bike.png
219 | 266 | হেলথ কভারেজ | Health Coverage | 600 | রাইডারের চিকিৎসা | Treatment of the rider
220 | 266 | ড্যামেজ কভারেজ | Damage Coverage | 800 | দুর্ঘটনায় বাইকের ক্ষতি | Damage to the bike in an accident
233 | 266 | বডি শেয়ার | Body Share | 0 | গাড়িতে বিজ্ঞাপন দিয়ে মাসিক আয় | A monthly income from advertising on the car
`;

/** Parent, part, and what its repair and its change cost; "-" where it isn't done. */
export const parts = `
82  | এয়ার ফিল্টার | Air Filter | 100 | 150
82  | অয়েল ফিল্টার | Oil Filter | - | 150
82  | স্পার্ক প্লাগ | Spark Plug | 200 | 300
82  | রেডিয়েটর | Radiator | 1200 | 1500
82  | ওয়াটার পাম্প | Water Pump | 1000 | 1500
82  | থার্মোস্ট্যাট | Thermostat | - | 700
82  | টাইমিং বেল্ট | Timing Belt | - | 3500
82  | ফ্যান বেল্ট | Fan Belt | - | 500
82  | ইঞ্জিন মাউন্টিং | Engine Mounting | - | 1800
105 | এসি কম্প্রেসর | AC Compressor | 3500 | 2500
105 | এসি কনডেনসার | AC Condenser | 1500 | 2000
105 | এসি ইভাপোরেটর | AC Evaporator | 3000 | 4000
105 | ব্লোয়ার মোটর | Blower Motor | 1000 | 1200
105 | কুলিং ফ্যান | Cooling Fan | 900 | 1000
105 | কেবিন ফিল্টার | Cabin Filter | - | 200
121 | গ্যাস রিডিউসার | Gas Reducer | 1500 | 1200
121 | গ্যাস ইনজেক্টর | Gas Injector | 1000 | 1200
121 | গ্যাস ফিল্টার | Gas Filter | - | 300
121 | সিলিন্ডার ভালভ | Cylinder Valve | 800 | 900
149 | ব্রেক প্যাড | Brake Pad | 600 | 800
149 | ব্রেক শু | Brake Shoe | 700 | 900
149 | ব্রেক ডিস্ক | Brake Disc | 1500 | 1200
149 | ব্রেক ক্যালিপার | Brake Caliper | 1200 | 1500
149 | ব্রেক মাস্টার সিলিন্ডার | Brake Master Cylinder | 1200 | 1500
149 | ব্রেক অয়েল | Brake Oil | - | 500
149 | হ্যান্ড ব্রেক কেবল | Hand Brake Cable | 500 | 800
149 | এবিএস সেন্সর | ABS Sensor | 800 | 900
160 | শক অ্যাবজর্বার | Shock Absorber | 2000 | 1500
160 | কয়েল স্প্রিং | Coil Spring | - | 1500
160 | বল জয়েন্ট | Ball Joint | - | 900
160 | টাই রড | Tie Rod | - | 900
160 | লোয়ার আর্ম | Lower Arm | 1200 | 1400
160 | স্টিয়ারিং বক্স | Steering Box | 5500 | 3500
160 | পাওয়ার স্টিয়ারিং পাম্প | Power Steering Pump | 2500 | 1800
160 | হুইল বেয়ারিং | Wheel Bearing | - | 1200
160 | সিভি জয়েন্ট | CV Joint | 1500 | 1800
163 | টায়ার | Tyre | - | 300
163 | টায়ার ভালভ | Tyre Valve | - | 150
167 | অল্টারনেটর | Alternator | 2000 | 1000
167 | স্টার্টার মোটর | Starter Motor | 1800 | 1000
167 | ইগনিশন কয়েল | Ignition Coil | - | 500
167 | ওয়্যারিং | Wiring | 2500 | 6000
167 | ফিউজ বক্স | Fuse Box | 1200 | 1500
167 | হর্ন | Horn | 300 | 300
167 | পাওয়ার উইন্ডো মোটর | Power Window Motor | 1200 | 900
167 | ড্যাশবোর্ড মিটার | Dashboard Meter | 2500 | 1200
201 | হেডলাইট | Headlight | 900 | 600
201 | টেইল লাইট | Tail Light | 700 | 500
201 | ফগ লাইট | Fog Light | 600 | 600
201 | উইন্ডশিল্ড | Windshield | 2500 | 3500
201 | দরজার গ্লাস | Door Glass | - | 1200
201 | লুকিং গ্লাস | Side Mirror | 600 | 500
201 | ওয়াইপার | Wiper | 400 | 150
202 | ফুয়েল পাম্প | Fuel Pump | 1500 | 1500
202 | ফুয়েল ফিল্টার | Fuel Filter | - | 600
202 | ফুয়েল ইনজেক্টর | Fuel Injector | 2400 | 1800
202 | ফুয়েল ট্যাংক | Fuel Tank | 2500 | 2000
202 | সাইলেন্সার | Silencer | 1200 | 1000
202 | অক্সিজেন সেন্সর | Oxygen Sensor | 600 | 700
236 | ক্লাচ প্লেট | Clutch Plate | - | 4500
236 | ক্লাচ কেবল | Clutch Cable | 400 | 600
236 | গিয়ার অয়েল | Gear Oil | - | 800
236 | গিয়ার লিভার | Gear Lever | 900 | 1200
236 | প্রপেলার শ্যাফট | Propeller Shaft | 2500 | 2000
81  | সিট কভার | Seat Cover | 800 | 1000
81  | সিট বেল্ট | Seat Belt | 900 | 800
81  | দরজার লক | Door Lock | 800 | 900
81  | দরজার হ্যান্ডেল | Door Handle | 500 | 500
81  | রুফ লাইনিং | Roof Lining | 2500 | 4500
81  | ব্যাক ক্যামেরা | Back Camera | 700 | 1000
81  | সাউন্ড সিস্টেম | Sound System | 1200 | 1500
231 | ডিজেল পাম্প | Diesel Pump | 8000 | 4000
231 | টার্বোচার্জার | Turbocharger | 12000 | 5000
231 | রেডিয়েটর | Radiator | 3500 | 3000
231 | এয়ার কম্প্রেসর | Air Compressor | 5000 | 3000
232 | এয়ার ব্রেক চেম্বার | Air Brake Chamber | 2000 | 1800
232 | ব্রেক শু | Brake Shoe | 2500 | 2800
232 | ব্রেক ড্রাম | Brake Drum | 2500 | 2200
232 | এয়ার লাইন | Air Line | 900 | 1200
234 | লিফ স্প্রিং | Leaf Spring | 3000 | 3500
234 | টায়ার | Tyre | 600 | 800
234 | হাব বেয়ারিং | Hub Bearing | - | 2500
234 | কিং পিন | King Pin | - | 4500
241 | ব্যাটারি | Battery | 600 | 600
241 | অল্টারনেটর | Alternator | 3500 | 1800
241 | হেডলাইট | Headlight | 900 | 700
229 | চেইন ও স্প্রকেট | Chain and Sprocket | 200 | 400
229 | ক্লাচ প্লেট | Clutch Plate | - | 500
229 | ব্রেক শু | Brake Shoe | 150 | 200
229 | ডিস্ক প্যাড | Disc Pad | 150 | 200
229 | টায়ার ও টিউব | Tyre and Tube | 100 | 200
229 | ব্যাটারি | Battery | 150 | 150
229 | স্পার্ক প্লাগ | Spark Plug | 50 | 80
229 | কার্বুরেটর | Carburettor | 300 | 300
229 | শক অ্যাবজর্বার | Shock Absorber | 500 | 400
229 | হেডলাইট | Headlight | 200 | 200
229 | সেলফ স্টার্টার | Self Starter | 500 | 300
229 | ক্লাচ কেবল | Clutch Cable | 80 | 120
229 | সাইলেন্সার | Silencer | 400 | 300
`;

/** Part of the body, and what its paint costs. */
export const paintedParts = `
সামনের বাম্পার | Front Bumper | 4500
পেছনের বাম্পার | Rear Bumper | 4500
বনেট | Bonnet | 6000
দরজা | Door | 4500
ফেন্ডার | Fender | 3500
ছাদ | Roof | 7000
ট্রাংক | Boot Lid | 5000
লুকিং গ্লাস কভার | Mirror Cover | 1200
`;
