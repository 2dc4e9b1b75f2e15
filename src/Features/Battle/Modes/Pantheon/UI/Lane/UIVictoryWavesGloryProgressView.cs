/*
 * Fills one image per victory wave with the progress that the bridge reports, and tells the bridge
 * when the picture has caught up. Refresh picks the stage from the wave number and hands its image
 * to the bridge as target. Fill then tweens that image and calls Confirm at the end. A completion
 * request that arrives while no tween runs is confirmed straight away, otherwise it is left to the
 * tween's end.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The meter of victory waves: one stage for each, which fills with the glory that flies to it.</summary>
public sealed class UIVictoryWavesGloryProgressView : Component
{
    /// <summary>
    /// Slack for comparing floats: 0.9995 counts as having reached 1, while 0.99 does not.
    /// </summary>
    const float COMPLETION_EPSILON = 0.001f;
    const float FillSeconds = 0.2f;

    /// <summary>Images that fill from below.</summary>
    List<Image> _slidersPerStage = [];

    CanvasGroup _group;
    string _fullSound;

    IPantheonBattleLevelBehaviour _battle;
    IPantheonVictoryWavesGloryUiBridge _uiBridge;
    IAudioService _audio;
    int _currentStage;

    /// <summary>
    /// Waves beyond the last stage keep using it: with 3 images, stage 5 gives index 2. The list
    /// needs at least one image, since Math.Clamp throws when its maximum is below its minimum.
    /// </summary>
    Image Current => _slidersPerStage[Math.Clamp(_currentStage, 0, _slidersPerStage.Count - 1)];

    void Construct(IPantheonBattleLevelBehaviour battle, IPantheonVictoryWavesGloryUiBridge uiBridge, IAudioService audio) =>
        (_battle, _uiBridge, _audio) = (battle, uiBridge, audio);

    protected override void OnEnabled()
    {
        _battle.OnWaveNumberChanged += Refresh;
        _uiBridge.OnProgressNormalizedChanged += Fill;
        _uiBridge.OnVisualCompletionRequested += ConfirmIfAtRest;
        _group.Alpha = 0;
        Refresh();
        _uiBridge.ResetProgress();
    }

    protected override void OnDisabled()
    {
        _battle.OnWaveNumberChanged -= Refresh;
        _uiBridge.OnProgressNormalizedChanged -= Fill;
        _uiBridge.OnVisualCompletionRequested -= ConfirmIfAtRest;
        World.Tweens.Kill(this);
        _uiBridge.SetTarget(null);
    }

    void Refresh()
    {
        World.Tweens.Kill(this);
        _group.FadeTo(_battle.IsBonusWave ? 1 : 0, 0.25f);
        if (!_battle.IsBonusWave)
        {
            // Stages are emptied only outside bonus waves, so those filled earlier stay full from
            // one victory wave to the next.
            foreach (var stage in _slidersPerStage) stage.Amount = 0;
            _uiBridge.ResetWaveCollectionVisualCompletionState();
            _uiBridge.SetTarget(Current);
            return;
        }

        // Wave numbers are turned into list positions, so wave 1 fills the image at index 0.
        _currentStage = _battle.WaveNumber - 1;
        _uiBridge.SetTarget(Current);
        Current.Object.Parent!.JPunch(new Vector2(0.25f), 0.4f);
    }

    /// <summary>
    /// Stops the tween under way and goes on from the amount now shown, so reports in quick
    /// succession make one smooth rise. The image is kept in a local, so the tween stays with its
    /// stage even if _currentStage changes.
    /// </summary>
    void Fill(float progress)
    {
        World.Tweens.Kill(this);
        var stage = Current;
        if (progress > stage.Amount) stage.Object.Parent!.JPunch(new Vector2(0.12f), 0.2f);
        World.Tweens.To(() => stage.Amount, amount => stage.Amount = amount, progress, FillSeconds).BoundTo(this).OnComplete(() =>
        {
            if (progress >= 1) _audio.PlaySfx(_fullSound);
            Confirm();
        });
    }

    // Without a flight that is still to be seen, nothing else would ever confirm.
    void ConfirmIfAtRest()
    {
        if (!World.Tweens.IsTweening(this)) Confirm();
    }

    /// <summary>
    /// Notifies only while the bridge is waiting, and only if the image shows the bridge's latest
    /// progress. A tween that ends at 0.5 when the bridge already stands at 0.8 confirms nothing.
    /// </summary>
    void Confirm()
    {
        if (!_uiBridge.IsWaveCollectionVisualCompletionPending) return;
        if (MathF.Abs(Current.Amount - _uiBridge.CurrentProgressNormalized) <= COMPLETION_EPSILON)
            _uiBridge.NotifyWaveCollectionVisualCompletionReached();
    }
}
