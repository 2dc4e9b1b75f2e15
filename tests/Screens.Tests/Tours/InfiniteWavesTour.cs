/*
 * Follows an infinite waves round from joining, through its rewards and ranking, to the final
 * payout. The rivals are added halfway, so that the places are first seen alone and later with a
 * group.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;

namespace Brimvale.Screens.Tests.Tours;

public sealed class InfiniteWavesTour : Tour
{
    public override Stop[] Stops =>
    [
        new("rules", "InfiniteWaves", game => game.Get<IPlayerInfoService>().SetPlayerName("R0")),
        new("road", "join"),
        new("alone", "places"),
        new("no-world", "world"),
        new("rules-again", "back rules"),
        new("filled", "close places back", Finish, Seconds: 2),
        new("promotion", "claim", Seconds: 1.2f),
        new("spent", Before: TakePrizes),
        new("group", "places", game => game.Get<IInfiniteWavesCheatService>().Debug_EndInfiniteWavesEvent()),
        new("world", "world"),
        new("paid", "claim", Seconds: 2),
    ];

    protected override int ChaptersWon => 40;

    protected override void Bind(Container services) => WavesGames.BindWavesRound(services);

    /// <summary>
    /// Wave 26 lies between the rivals' 27 and 25, so three rivals are ahead and seven behind.
    /// </summary>
    static void Finish(TestGame game)
    {
        game.Round().Rivals = [31, 28, 27, 25, 24, 22, 21, 12, 3, 0];
        game.Get<IInfiniteWavesCheatService>().Debug_SetWave(26);
    }

    static void TakePrizes(TestGame game)
    {
        game.World.Run(3);
        game.RunUntil(() =>
        {
            // Reward screens may cover the road one after another. Back is pressed on every 30th
            // frame at most, and only while "places" cannot be pressed, so the road itself is not
            // left.
            if (game.World.Clock.Frame % 30 == 0 && !game.Player.CanPress("places")) game.Player.Back();
            return game.Player.CanPress("places");
        });
    }
}
