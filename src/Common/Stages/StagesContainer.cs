using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Stages;

/// <summary>The campaign's stages, one a chapter, and those that repeat for ever after them. Indices count from 0.</summary>
public sealed class StagesContainer : Definition
{
    public List<StageInfo> Stages = [];

    /// <summary>The chapters of the new story; while there are none, the story plays on <see cref="Stages"/>.</summary>
    public List<StageInfo> NarrationStages = [];

    public List<StageInfo> LoopableStages = [];

    GameConfig? _gameConfig;
    ILog? _log;

    public List<StageInfo> MainStages =>
        _gameConfig is { NarrationConfig.UseNewScenario: true } && NarrationStages is { Count: > 0 } ? NarrationStages : Stages;

    void Construct(ILog log) => _log = log;

    public void SetGameConfig(GameConfig gameConfig) => _gameConfig = gameConfig;
    public int GetStagesCount() => MainStages.Count;
    public int GetLoopableStagesCount() => LoopableStages.Count;
    public StageInfo GetFirstLoopableStage() => LoopableStages[0];
    public StageInfo GetRandomLoopableStage(IRandom random) => random.Pick(LoopableStages);
    public List<WaveInfoSO>? GetWavesOnStage(int stage) => GetStageForStageIndex(stage)?.Waves;
    public List<WaveInfoSO> GetWavesOnStageLoop(int stage) => LoopableStages[stage].Waves;

    public StageInfo? GetStageForStageIndex(int stageIndex)
    {
        if (stageIndex < 0)
        {
            _log?.Warning("Stage index is negative");
            return null;
        }

        if (stageIndex < MainStages.Count) return MainStages[stageIndex];
        return LoopableStages.Count == 0 ? null : LoopableStages[(stageIndex - MainStages.Count) % LoopableStages.Count];
    }

    /// <summary>A wave past the stage's end is its last wave.</summary>
    public List<SubWaveInfo> GetStageSubwaveList(int stage, int wave)
    {
        var waves = GetWavesOnStage(stage) ?? throw new ArgumentOutOfRangeException(nameof(stage), stage, "There is no such stage.");
        return waves[Math.Min(wave, waves.Count - 1)].Subwaves;
    }

    protected override void OnLoaded()
    {
        if (LoopableStages.Count == 0) throw new InvalidDataException("LoopableStages needs at least one stage");
    }
}
