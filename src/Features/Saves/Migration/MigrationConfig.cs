using Brimvale.Common.Migration;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Migration;

public sealed class MigrationConfig : Definition, IMigrationConfig
{
    string _discordLink = "";
    RevampMigrationConfig _revampMigrationConfig = new();

    public string DiscordLink => _discordLink;
    public RevampMigrationConfig RevampMigrationConfig => _revampMigrationConfig;
}

public sealed class RevampMigrationConfig
{
    string _cutOffVersion = "3.0.6";
    List<RevampBucketConfig> _buckets = [];
    int _maxDiamondsConversion;

    /// <summary>Only a save that was first played before this version is converted.</summary>
    public Version CutOffVersion => Version.Parse(_cutOffVersion);

    /// <summary>The first that fits is taken.</summary>
    public IReadOnlyList<RevampBucketConfig> Buckets => _buckets;

    public int MaxDiamondsConversion => _maxDiamondsConversion;
}

/// <summary>What becomes of the players whose next chapter lies within its levels.</summary>
public sealed class RevampBucketConfig
{
    int _minLevel = -1, _maxLevel = -1;
    bool _resetTutorials;
    int _chapterLevel, _gearLevel, _yellowStarsAmount, _designAmount;
    long _blueStarsAmount, _coinsAmount;
    List<RewardDefinition> _compensationRewards = [];

    public int Minlevel => _minLevel;

    /// <summary>-1 for no limit.</summary>
    public int Maxlevel => _maxLevel;

    public bool ResetTutorials => _resetTutorials;
    public int ChapterLevel => _chapterLevel;
    public long BlueStarsAmount => _blueStarsAmount;
    public int GearLevel => _gearLevel;
    public long CoinsAmount => _coinsAmount;

    /// <summary>Not used: the stars are counted from the new levels.</summary>
    public int YellowStarsAmount => _yellowStarsAmount;

    public int DesignAmount => _designAmount;
    public IReadOnlyList<RewardDefinition> CompensationRewards => _compensationRewards;
}
