namespace Brimvale.Common.Pantheon;

/// <summary>When a lesson of the first league match is shown.</summary>
public sealed class PantheonBattleTutorialStepRules
{
    EPantheonBattleTutorialStep _step;
    int _waveToShowAt;

    /// <summary>Whether that wave is a victory wave.</summary>
    bool _showInBonusWaves;

    /// <summary>Real seconds.</summary>
    float _showDelay;

    public EPantheonBattleTutorialStep Step => _step;
    public int WaveToShowAt => _waveToShowAt;
    public bool ShowInBonusWaves => _showInBonusWaves;
    public float ShowDelay => _showDelay;
}
