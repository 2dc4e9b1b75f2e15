/*
 * Shows the wave number and the strength multiplier, with sound or motion when they grow.
 * UIPantheonMainBattlePanel calls UpdateWaveNumber and UpdatePowerMultiplier; the first bonus wave
 * also switches the plate to its victory look, and nothing here switches it back.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The plate on the seam: the wave, and by how much the troops have grown. It turns into that of the victory waves.</summary>
public sealed class UIPantheonWaveInfoDisplay : Component
{
    const float CountSeconds = 0.6f;

    Text _waveNumberText;
    Text _wavePowerMultiplierText;

    /// <summary>Punched when the troops have grown.</summary>
    Transform _wavePowerMultiplier;

    /// <summary>Says for a moment that both armies grow.</summary>
    SceneObject _powerUpPopUp;

    SceneObject _victoryWaveBanner;
    float _bannerSeconds = 2;
    Box _plate;
    float _victoryPlateWidth = 600;
    StringWithTranslation _waveCountStringTemplate;
    StringWithTranslation _victoryWaveCountStringTemplate;
    string _waveSound;
    string _victorySound;
    List<SceneObject> _deactivateOnVictoryWavesStart = [];
    List<SceneObject> _activateOnVictoryWavesStart = [];

    IAudioService _audio;

    void Construct(IAudioService audio) => _audio = audio;

    public void UpdateWaveNumber(int waveNumber, bool isBonusWave)
    {
        _waveNumberText.SetKey((isBonusWave ? _victoryWaveCountStringTemplate : _waveCountStringTemplate).Key, waveNumber);
        if (isBonusWave && waveNumber == 1) ShowVictoryWaves();
        // The first wave of either kind gets no punch and no wave sound; for bonus wave 1 the
        // victory sound has just been played.
        if (waveNumber < 2) return;

        _waveNumberText.Transform.JPunch(new Vector2(0.3f), 0.4f);
        _audio.PlaySfx(_waveSound);
    }

    /// <param name="previousWavePowerMultiplier">Below 0 if none has been shown.</param>
    public void UpdatePowerMultiplier(float previousWavePowerMultiplier, float wavePowerMultiplier, bool isBonusWave)
    {
        // Stops a count still running, which would otherwise go on overwriting the text.
        World.Tweens.Kill(_wavePowerMultiplierText);
        // A first value, an equal one or a fall is set outright. From 1.5 to 2 the text counts
        // from x1.50 to x2.00 in 0.6 seconds; from 2 to 1.5, or from -1 to 1, it changes at once.
        if (previousWavePowerMultiplier <= 0 || wavePowerMultiplier <= previousWavePowerMultiplier)
        {
            Show(wavePowerMultiplier);
            return;
        }

        World.Tweens.Between(previousWavePowerMultiplier, wavePowerMultiplier, CountSeconds, Show).InRealTime()
            .BoundTo(_wavePowerMultiplierText);
        _wavePowerMultiplier.JPunch(new Vector2(0.25f), 0.5f);
        if (!isBonusWave) ShowFor(_powerUpPopUp, 1.2f);
    }

    void Show(float multiplier) => _wavePowerMultiplierText.Value = $"x{multiplier:F2}";

    void ShowVictoryWaves()
    {
        foreach (var each in _deactivateOnVictoryWavesStart) each.SetActive(false);
        foreach (var each in _activateOnVictoryWavesStart) each.SetActive(true);
        _plate.Size = new Vector2(_victoryPlateWidth, _plate.Size.Y);
        _audio.PlaySfx(_victorySound);
        ShowFor(_victoryWaveBanner, _bannerSeconds);
    }

    void ShowFor(SceneObject popUp, float seconds)
    {
        popUp.JShowFadeIn(0.12f);
        popUp.JLandInScale(0.3f, 0.5f, Ease.EaseOutBack);
        // Counted from the start of the fade-in, so the pop-up is fully visible for the given time
        // less 0.12 seconds.
        World.Tweens.Call(seconds, () => popUp.JHideFadeOut(0.25f)).InRealTime().BoundTo(popUp);
    }
}
