/*
 * Puts together the home of customers and guests: a fixed header with the wallet, a scrolling page
 * of sections and the bar at the bottom.
 */
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { AssistantHero } from './AssistantHero';
import { DigitalGarageBanner } from './DigitalGarageBanner';
import { HealthCheckOffer } from './HealthCheckOffer';
import { HomeHeader } from './HomeHeader';
import { HomePage } from './HomePage';
import { MyVehiclesStrip } from './MyVehiclesStrip';
import { OfferCarousel } from './OfferCarousel';
import { SpecialServiceCarousel } from './SpecialServiceCarousel';
import { TopServiceGrid } from './TopServiceGrid';
import { WalletTotal } from './WalletTotal';

export function CustomerHome() {
  // HealthCheckOffer draws nothing; it is mounted for its effect, which may open a prompt. The
  // order inside HomePage is the order on screen.
  return (
    <>
      <HealthCheckOffer />
      <HomeHeader>
        <WalletTotal />
      </HomeHeader>
      <HomePage>
        <AssistantHero />
        <MyVehiclesStrip />
        <OfferCarousel />
        <TopServiceGrid />
        <SpecialServiceCarousel />
        <DigitalGarageBanner />
      </HomePage>
      <BottomNavBar active="home" />
    </>
  );
}
