using System.Numerics;

namespace Brimvale.Common.Cheats;

/// <summary>Made-up stats for the hero and a made-up chapter for the next battles. Only a development build binds it.</summary>
public interface IChapterStatsCheatsService
{
    /// <summary>Wins over <see cref="OverrideStats"/>.</summary>
    bool OverridePower { get; set; }

    BigFloat HeroPower { get; set; }
    bool OverrideStats { get; set; }
    BigInteger Atk { get; set; }
    BigInteger Def { get; set; }
    BigInteger HP { get; set; }
    bool OverrideChapterPower { get; set; }

    /// <summary>Counted from 0.</summary>
    int ChapterIndex { get; set; }

    /// <summary>Takes the place of all the usual sources of stats while either override of the hero is on.</summary>
    IMetaStatsProvider GetMetaStatsProvider();
}
