/*
 * Follows a player through changing the hero's deck and then into a battle where the first skill
 * choice appears. The bound config switches on deck building, the card grid and the new decks.
 * Stops that need a given card press it by its id through Click, while the others press named
 * buttons.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.CardUpgrades;

namespace Brimvale.Screens.Tests.Tours;

public sealed class DeckBuildingTour : Tour
{
    public override Stop[] Stops =>
    [
        new("deck", "heroesTab heroDeck", Before: game => game.Get<IPlayerLevelService>().SetPlayerLevel(3)),
        new("slot", "customise slot1/held", Seconds: 0.2f),
        new("swap", "swapWidget/act", Seconds: 0.5f),
        new("locked", Before: game => Click(game, "ya_mark"), Seconds: 0.2f),
        new("equip", "equipWidget/act", Before: game => Click(game, "ya_anger"), Seconds: 0.5f),
        new("battle-choice", Before: MeetTheFirstChoice, Seconds: 2.5f),
        new("battle-deck", "deck"),
    ];

    /// <summary>
    /// Finds the slot by its card's definition id among the active slots under "list". Single
    /// throws when none or several match, so the deck list must be open and the card shown once.
    /// </summary>
    public static void Click(TestGame game, string cardId)
    {
        game.Player.Press(game.Player.Find("list").Object.GetComponentsInChildren<CardSlot>()
            .Single(slot => slot.IsActiveAndEnabled && slot.Card.DefinitionId == cardId).GetButton());
        // Lets the world run on after the press, before the stop goes further.
        game.World.Run(0.7f);
    }

    static void MeetTheFirstChoice(TestGame game)
    {
        using var player = new AutoPlayer(game);
        player.GoHome();
        game.Player.Press("play");
        game.ArriveAt(ScenesNames.BATTLE);
        // Stops at the first skill selection, which the "battle-deck" stop then leaves through
        // "deck".
        player.PlayUntil<SelectSkillState>();
    }

    protected override void Bind(Container services) => services.BindInstance(new GameConfig
    {
        DeckBuildingConfig = DeckBuildingConfig.SwitchedOn(),
        CardGridConfig = { IsEnabled = true },
        NewDecksConfig = { IsEnabled = true },
    });
}
