/*
 * Shows the cheat screens outside a fight, then in a campaign battle, then in a league match. The
 * first stop stores the setting that allows cheats, and the later stops build on it.
 */
using Brimvale.Core.Constants;
using Brimvale.Engine.Storage;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Cheats;

namespace Brimvale.Screens.Tests.Tours;

public sealed class CheatsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("overlay", "cheats", game => game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1)),
        new("cheats", "allCheats"),
        new("auto-battler", "Tools Auto-battler"),
        new("battle-cheats", "cheats", EnterBattle),
        new("lane-cheats", "openOwn", EnterMatch),
    ];

    /// <summary>Developers read English.</summary>
    public override bool IsTranslated => false;

    static void EnterBattle(TestGame game)
    {
        // The auto player goes home first because "play" is pressed there. It is disposed once the
        // fight state is reached, before the stop's own presses.
        using var player = new AutoPlayer(game);
        player.GoHome();
        game.Player.Press("play");
        game.ArriveAt(ScenesNames.BATTLE);
        player.PlayUntil<FightState>();
    }

    static void EnterMatch(TestGame game)
    {
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState, 200);
    }
}
