using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.UI.CardUpgrades;

namespace Brimvale.Screens.Tests.Tours;

public sealed class DeckBuildingTour : Tour
{
    public override Stop[] Stops =>
    [
        new("deck", Before: Open),
        new("slot", "customise slot1/held", Seconds: 0.2f),
        new("swap", "swapWidget/act", Seconds: 0.5f),
        new("locked", Before: game => Click(game, "ya_mark"), Seconds: 0.2f),
        new("equip", "equipWidget/act", Before: game => Click(game, "ya_anger"), Seconds: 0.5f),
    ];

    public static void Open(TestGame game) => game.Get<IPanelService>()
        .Open<IUIDeckBuildingPanel>(new UIDeckBuildingPanelData(game.Get<IHeroesService>().GetHeroDefinition("Yasuhiro")!));

    public static void Click(TestGame game, string cardId)
    {
        game.Player.Press(game.Player.Find("list").Object.GetComponentsInChildren<CardSlot>()
            .Single(slot => slot.IsActiveAndEnabled && slot.Card.DefinitionId == cardId).GetButton());
        game.World.Run(0.7f);
    }

    protected override void Bind(Container services) =>
        services.BindInstance(new GameConfig { DeckBuildingConfig = DeckBuildingConfig.SwitchedOn() });
}
