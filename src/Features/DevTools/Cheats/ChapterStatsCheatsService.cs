/*
 * Holds the switches and values of the stat overrides; the stats provider is built around this
 * same object, so it sees a change the next time it is asked.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Cheats;

public sealed class ChapterStatsCheatsService : IChapterStatsCheatsService
{
    readonly ChapterStatsCheatsStatsProvider _statsProvider;

    public ChapterStatsCheatsService(IBlueStarsPowerService power, IMainChapterService chapters, IHeroesService heroes) =>
        _statsProvider = new ChapterStatsCheatsStatsProvider(this, power, chapters, heroes);

    /// <summary>
    /// Goes before the single values: while it is on, the provider ignores Atk, Def and HP.
    /// </summary>
    public bool OverridePower { get; set; }
    public BigFloat HeroPower { get; set; }
    public bool OverrideStats { get; set; }
    public BigInteger Atk { get; set; }
    public BigInteger Def { get; set; }
    public BigInteger HP { get; set; }
    public bool OverrideChapterPower { get; set; }
    public int ChapterIndex { get; set; }

    public IMetaStatsProvider GetMetaStatsProvider() => _statsProvider;
}
