using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.InfiniteWaves;

public sealed class LeagueData
{
    public InfiniteWavesLeague leagueType;
    /// <summary>A text's key.</summary>
    public string leagueName = "";
    public string leagueIcon = "";
    public string leagueLaurel = "";

    /// <summary>One chapter for every five waves, round and round; each needs its repeating stage.</summary>
    public List<int> leagueEnemiesChapter = [];
}

public sealed class InfiniteWavesConfig : BaseLiveEventConfig
{
    List<LeagueData> _leaguesData = [];

    /// <summary>The waves from one prize to the next.</summary>
    public int WavesGapCheckpoint { get; init; } = 5;

    /// <summary>The wave that earns the promotion. After it nothing is killed at a stroke any more.</summary>
    public int DesiredFinalWave { get; init; }

    public int MaxPossibleWaves { get; init; } = 100;

    /// <summary>Every league from the lowest up, with how much harder its last waves are than those of the one below.</summary>
    public List<LeagueDifficultyData> LeagueDifficultyDataTemplate { get; init; } = [];

    /// <summary>The road, lowest wave first.</summary>
    public List<WaveRewardDefinition> WaveRewardsRevamp { get; init; } = [];

    /// <summary>By the place in the group.</summary>
    public List<RankedRewardDefinition> LeaderboardRewardsRevamp { get; init; } = [];

    /// <summary>For everybody on the world's board.</summary>
    public IPlayerAvatarIconDefinition AvatarRewardDefinition { get; init; }

    public string GetLeagueName(InfiniteWavesLeague league) => GetLeague(league).leagueName;
    public string GetLeagueIcon(InfiniteWavesLeague league) => GetLeague(league).leagueIcon;
    public string GetLeagueLaurel(InfiniteWavesLeague league) => GetLeague(league).leagueLaurel;
    public IReadOnlyList<int> GetLeagueEnemiesChapter(InfiniteWavesLeague league) => GetLeague(league).leagueEnemiesChapter;

    protected override void OnLoaded()
    {
        var leagues = Enum.GetValues<InfiniteWavesLeague>();
        if (!_leaguesData.Select(league => league.leagueType).SequenceEqual(leagues)
            || !LeagueDifficultyDataTemplate.Select(league => (InfiniteWavesLeague)league.leagueLevel).SequenceEqual(leagues))
            throw new InvalidDataException("Both lists of leagues need every league once, from the lowest up");
    }

    LeagueData GetLeague(InfiniteWavesLeague league) => _leaguesData[league - InfiniteWavesLeague.Wood];
}
