/*
 * Follows a rise in player level from the stars that cause it to the features it unlocks, then a
 * purchase for which coins are lacking. The last announcements are opened by hand, each after the
 * screen before it has been dismissed.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.Screens.Tests.Tours;

public sealed class LevelTour : Tour
{
    /// <summary>
    /// The stars are added before "profile" is pressed, as Before precedes the presses.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("power", "profile", game => game.Get<IBlueStarsService>().AddAmount(110), Seconds: 2.5f),
        new("power-stats", "stats"),
        new("level-up", "close back deckTab fightTab", Seconds: 2.5f),
        new("second-feature", "continue"),
        new("armoury", Before: AnnounceTheArmoury, Seconds: 2.5f),
        new("exchange", Before: LackCoins),
        new("diamonds-exchange", "buy"),
    ];

    static void AnnounceTheArmoury(TestGame game)
    {
        // A stop within a stop: it presses "continue" and lets the game run, so that the new panel
        // doesn't open over the old one. Its name "home" is only a label.
        GoTo(new Stop("home", "continue"), game);
        var armoury = game.Get<IPlayerLevelService>().Config.ArmoryFeatureUnlock;
        game.Get<IPanelService>().Open<IUIFeatureUnlockPanel>(new UIFeatureUnlockPanelData([armoury]));
    }

    static void LackCoins(TestGame game)
    {
        GoTo(new Stop("home", "continue"), game);
        game.Get<IPanelService>()
            .Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData([game.Get<IRewardsService>().CreateCoinsReward(12_345)]));
    }
}
