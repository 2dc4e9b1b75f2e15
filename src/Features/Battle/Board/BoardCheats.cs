/*
 * Builds a cheat page from the current cheat settings, each control passing its change straight to
 * the cheats service. Both choices report an index, which is turned back into a count or a level
 * address through the list that supplied the labels, so labels and values must keep the same
 * order.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.Board;

/// <summary>Says which board the next battles have, with how many balls, and how kind it is.</summary>
public sealed class BoardCheats(IBattleCheatsService cheats, DefinitionLibrary library) : ICheatPage
{
    const string NotForced = "N/A";
    const int NoForcedCount = -1;
    const int MostDoublings = 12;

    /// <summary>
    /// Gives -1, then the powers of two from 1 to 1 &lt;&lt; 12 = 4096, so index 0 forces no count.
    /// </summary>
    static readonly List<int> Counts = [NoForcedCount, .. Enumerable.Range(0, MostDoublings + 1).Select(doublings => 1 << doublings)];

    public string Title => "Board";

    public IEnumerable<Cheat> GetCheats()
    {
        var pools = library.Get<BallsLevelsConfigsAdvancedPools>();
        // The addresses come from the same classes that the level provider searches by name. The
        // unforced entry must stay first, since the choice below tests for index 0 and falls back
        // to it for an unlisted name.
        List<string> levels = [NotForced, .. pools.Classes.SelectMany(group => group.Levels).Select(level => level.Address).Order()];
        return
        [
            new CheatSwitch("The cheats below", cheats.AreBounceAndCollectCheatsEnabled, cheats.EnableBounceAndCollectCheats),
            new CheatSwitch("Bonus gate x2", cheats.IsBounceAndCollectTopx2MultiplierEnabled, cheats.EnableBounceAndCollectTopx2Multiplier),
            new CheatSwitch("Four gates upgraded by 2", cheats.IsBounceAndCollectMultipliersBoostEnabled,
                cheats.EnableBounceAndCollectMultipliersBoost),
            new CheatChoice("Balls", [.. Counts.Select(count => count == NoForcedCount ? NotForced : $"{count}")],
                index => cheats.SetForcedBounceAndCollectBallsCount(Counts[index]),
                Counts.IndexOf(cheats.ForcedBounceAndCollectBallsCount)),
            new CheatChoice("Board", levels, index => cheats.SetForcedBounceAndCollectLevelID(index == 0 ? "" : levels[index]),
                Math.Max(0, levels.IndexOf(cheats.ForcedBounceAndCollectLevelID))),
        ];
    }
}

public sealed class BoardCheatsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<ICheatPage>().To<BoardCheats>();
}
