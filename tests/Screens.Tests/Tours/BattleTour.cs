/*
 * Takes one game from the first chapter's opening scene to defeat, and then to the offer to
 * resume. PlayUntil lets an AutoPlayer fight on to a wanted state, and the presses between open
 * and close the panels over the battle. The order matters, since each stop takes up the battle
 * where the last one left it.
 */
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>A chapter, all that opens over its battle, and its sad end.</summary>
public sealed class BattleTour : Tour
{
    public override Stop[] Stops =>
    [
        new("scene", Before: Enter, Seconds: 2),
        new("choice", Before: PlayUntil<SelectSkillState>, Seconds: 2.5f),
        new("card", "info"),
        new("cards-so-far", "Escape deck"),
        new("pause", "Escape pause"),
        new("settings", "settings"),
        new("leave", "Escape leave", Before: game => game.Get<IPurpleStarsWalletService>().Add(1, RefreshMode.Instant)),
        new("fight", "stay resume"),
        new("boss-arrives", Before: PlayUntil<BossIntroState>, Seconds: 0.8f),
        new("fallen", Before: Fall, Seconds: 3),
        new("lost", "giveUp", Seconds: 3),
        new("interrupted", Before: OfferToResume),
        new("give-up", "giveUp"),
    ];

    protected override int ChaptersWon => 0;

    static void Enter(TestGame game)
    {
        game.Player.PressWhenReady("play");
        game.ArriveAt(ScenesNames.BATTLE);
        PlayUntil<GameMovieState>(game);
    }

    /// <summary>
    /// The AutoPlayer is disposed of as soon as the state is reached, so the presses of the next
    /// stop are made without it.
    /// </summary>
    static void PlayUntil<T>(TestGame game) where T : Common.FSM.IState
    {
        using var player = new AutoPlayer(game);
        player.PlayUntil<T>();
    }

    static void Fall(TestGame game)
    {
        // The death waits for the fight itself, because the stop before ends in the boss's
        // introduction.
        PlayUntil<FightState>(game);
        game.Get<UnitsContainer>().PlayerUnits[0].GetComponent<AttackableBehaviour>()!.Die(shouldApplyDeathEffects: true);
    }

    static void OfferToResume(TestGame game)
    {
        using var player = new AutoPlayer(game);
        player.GoHome();
        // The panel is opened directly at home, with a callback that ignores the answer.
        game.Get<IPanelService>().Open<IResumeBattlePanel>(new UIResumeBattlePanelData(_ => { }));
    }
}
