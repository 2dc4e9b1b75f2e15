/*
 * Walks through the armoury in one unbroken game, so every stop depends on what the earlier ones
 * opened, bought or equipped. Enter first prepares progress and money, and the stops then move by
 * button names or by PressFirst where list items have to be found by type. Moving or removing a
 * stop changes the screen on which the next one starts.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Pantheon;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>From the league's main panel through the barracks, a troop's charms and the starting cards.</summary>
public sealed class ArmouryTour : Tour
{
    public override Stop[] Stops =>
    [
        new("armoury", "leagueTab armoury", Enter, Seconds: 3),
        new("barracks", "barracks", Seconds: 3),
        new("barracks-options", Before: PressFirst<UIPantheonUnitListItem>),
        new("barracks-place", "five/boss/pick", Seconds: 2),
        new("barracks-favourites", "favourites"),
        new("barracks-soldiers", "melee/pick"),
        new("troop", "details", PressFirst<UIPantheonUnitListItem>),
        new("troop-locked", "next next"),
        new("charms", "previous previous firstSlot", Seconds: 2),
        new("charms-locked", "second"),
        new("charm-league", "first charm-tile"),
        new("charms-of-a-slot", "close"),
        new("charm-buy", Before: PressFirst<UIPantheonUnitModifierListItem>),
        new("charms-bought", "buy", Seconds: 2),
        new("charm-equip", Before: PressFirst<UIPantheonUnitModifierListItem>),
        new("charms-equipped", "equip", Seconds: 1.5f),
        new("charms-help", "help"),
        new("charms-help-2", "next"),
        new("charms-help-3", "next"),
        new("charm-slot", Before: OfferASlot),
        new("starting-cards", "Escape close back close back startingCards"),
        new("starting-card", "first"),
        new("starting-cards-free", "action"),
    ];

    protected override int ChaptersWon => 24;

    /// <summary>
    /// The tutorials are marked as completed so that none steps in between the stops. Score, stars
    /// and coins are set before the first press, since the later stops buy a charm and open cards.
    /// </summary>
    static void Enter(TestGame game)
    {
        var tutorial = game.Get<ITutorialService>();
        tutorial.SetPantheonStartCollectingStarsCompleted(true);
        tutorial.SetPantheonIntroCompleted(true);
        tutorial.SetPantheonEnterGameplayCompleted(true);
        tutorial.SetPantheonGameplayCompleted(true);
        tutorial.SetPantheonArmoryCompleted(true);
        game.Get<IPantheonSeasonService>().SetScore(2715);
        game.Get<IYellowStarsService>().SetAmount(3400);
        game.Get<ICoinsService>().AddAmount(2000);
    }

    /// <summary>
    /// The popup is opened directly for the last of the troop's slots, without having to reach it
    /// by play.
    /// </summary>
    static void OfferASlot(TestGame game)
    {
        var troop = game.Get<IPantheonUnitsService>().GetUnitServiceItem("en_gnawer")!;
        game.Get<IPanelService>().Open<IUIPantheonUnitModifiersUnlockPopUp>(
            new UIPantheonUnitModifiersUnlockPopUpData { SlotServiceItem = troop.AllModifierSlots[^1] });
    }

    static void PressFirst<T>(TestGame game) where T : Component
    {
        var items = game.World.FindAll<T>().Where(item => item.IsActiveAndEnabled).Select(item => item.GetComponent<Box>()!);
        // Tuples compare Top first and Left only on a tie: of items at (200, 10), (100, 300) and
        // (100, 20), the last is pressed. The order in which FindAll returns them therefore does
        // not matter.
        game.Player.Press(items.MinBy(item => (item.ScreenRect.Top, item.ScreenRect.Left))!);
        game.World.Run(1);
    }
}
