/*
 * Shows panels that belong to no tour of their own. Each stop opens its panel by code, and from
 * the second on `Next` first goes back from the one before. The scouting services are bound before
 * the game starts, since the first two stops depend on them.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Common.Popups;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>What other features open: a player's page, the form, and the small popups.</summary>
public sealed class SmallPanelsTour : Tour
{
    /// <summary>
    /// The two empty actions passed with the signal mean that either choice of mode does nothing
    /// here.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("scout", Before: game => Scouting.Open(game, Scouting.Leader)),
        new("stranger", Before: game => Next(game, () => Scouting.Open(game, "404"))),
        new("form", Before: game => Next(game, () => Invite(game)), Seconds: 3),
        new("compensation", Before: game => Next(game, () => Compensate(game))),
        new("earned", Before: game => Next(game, () => game.Get<IPanelService>().Open<ITapjoyPanel>(new UITapjoyPanelData(null)))),
        new("mode", Before: game =>
            Next(game, () => game.Get<SignalBus>().Fire(new OpenGameModeSelectionPanelSignal(() => { }, () => { })))),
    ];

    protected override void Bind(Container services) => Scouting.Bind(services);

    /// <summary>
    /// Takes the opening as an action so that it happens last: were the panel opened first, `Back`
    /// would close it instead of the old one. The half second lets the old panel go.
    /// </summary>
    static void Next(TestGame game, Action open)
    {
        game.Player.Back();
        game.World.Run(0.5f);
        open();
    }

    /// <summary>
    /// The link is written into the configuration before the popup is opened, so that the popup
    /// finds it there.
    /// </summary>
    static void Invite(TestGame game)
    {
        game.Get<GameConfig>().FormPopupDataConfig.UrlLink = "https://0.0.0.0/";
        game.Get<IFormPopupService>().OpenFormPopup();
    }

    /// <summary>
    /// Leaves out the second line of the message and passes the reward as a preview, so nothing is
    /// granted here.
    /// </summary>
    static void Compensate(TestGame game) => game.Get<IPanelService>().Open<ICompensationPanel>(new UICompensationPanelData
    {
        Title = "gear.compensation.title",
        MessageLine1 = "gear.compensation.line1",
        MessageLine3 = "gear.compensation.line3",
        Rewards = [game.Get<IRewardsService>().CreateSGearTokensReward(40).GetPreview()],
    });
}
