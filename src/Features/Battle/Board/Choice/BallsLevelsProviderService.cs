using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Players;

namespace Brimvale.Features.Battle.Board;

/// <summary>Says which level each board of a battle has.</summary>
public interface IBallsLevelsProvider
{
    /// <param name="wave">The number of the board in its run, from 1.</param>
    /// <param name="maxWave">The number of the chapter's waves.</param>
    /// <param name="chapter">Counted from 0.</param>
    /// <param name="forceRandom">Never force the chapter's own levels: for modes that only borrow a chapter.</param>
    Template? GetLevelForMainChapter(int wave, int maxWave, int chapter, bool forceRandom);

    /// <summary>For developers; none if there is no such level.</summary>
    Template? GetLevelByName_Cheats(string levelName);

    /// <summary>Whether a level may hide one of its effectors behind a question mark.</summary>
    bool EffectorsCanBeHidden();
}

public sealed class BallsLevelsProviderService(
    BallsLevelsConfigsSimplePools simplePools, BallsLevelsConfigsAdvancedPools advancedPools, IPlayerStatisticService statistics,
    IMainChaptersBattleService battle, GameConfig gameConfig, IRandom random, ILog log,
    IBattleCheatsService? cheats = null) : IBallsLevelsProvider
{
    BallsLevelsRunState? _state;

    bool UseAdvancedPools => gameConfig.BallsLevelsConfig.UseAdvancedPools;

    public bool EffectorsCanBeHidden() => !UseAdvancedPools || battle.GetChapterIndex() >= advancedPools.FTUEChapterThreshold;

    public Template? GetLevelForMainChapter(int wave, int maxWave, int chapter, bool forceRandom)
    {
        var level = UseAdvancedPools ? PickAdvanced(wave, maxWave, chapter, forceRandom) : simplePools.PickLevel(chapter, random);
        if (level == null) log.Error($"Could not find a level for chapter {chapter}");
        cheats?.BCLevelInfo = UseAdvancedPools ? _state!.Describe(level) : $"Board {level}";
        return level;
    }

    public Template? GetLevelByName_Cheats(string levelName)
    {
        var level = advancedPools.Classes.SelectMany(group => group.Levels).FirstOrDefault(level => level.Address == levelName);
        if (level == null) log.Warning($"Could not find a level named {levelName}");
        return level;
    }

    Template? PickAdvanced(int wave, int maxWave, int chapter, bool forceRandom)
    {
        if (_state == null || wave == 1) _state = new BallsLevelsRunState(battle.GetBallsLevelsData(), wave, random);
        var isFirstAttempt = chapter >= 0 && statistics.GetLoseCountOnChapter(chapter) == 0;
        var level = advancedPools.PickLevelForWave(wave, maxWave, chapter, isFirstAttempt, _state, forceRandom);
        battle.SetBallsLevelsData(_state.SnapshotToData());
        return level;
    }
}
