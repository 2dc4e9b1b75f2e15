using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Engine.Injection;

namespace Brimvale.Desktop.StandIns;

/// <summary>The equipped hero as the player last saw him at home, or as he was when the game started.</summary>
public sealed class HeroAsLastSeen(
    IDataHandler data, IMainChapterMetaStatsProvider stats, IMainChapterService chapters, IHeroesService heroes)
    : IStatValueProvider, IInitializable
{
    RuntimeStatsContainer? _stats;

    public int Level { get; private set; }

    public void Initialize() => data.WhenAllDataLoaded(LookAgain);

    public BigFloat GetStatValue(string statAttributeId) => _stats?.GetStatDontCreate(statAttributeId)?.Value ?? BigFloat.Zero;

    public void LookAgain()
    {
        _stats = stats.GetMetaStatsContainer().CreateRuntimeStatsContainer();
        Level = heroes.GetHeroServiceItem(chapters.GetEquippedHeroId())?.GetLevel() ?? 0;
    }
}
