/*
 * Pops up a ribbon with a sound and an effect whenever a wave's battle ends, then shrinks and
 * hides it.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Cheers a won wave while the battle goes on beneath it.</summary>
public sealed class WaveClearedBanner : Component
{
    Box _ribbon;
    string _effect = "wave-cleared";
    string _sound = "wave-cleared";
    /// <summary>
    /// The time at full size; with 0.25 to grow and 0.15 to shrink, 1 makes 1.4 seconds in all.
    /// </summary>
    float _seconds = 1;

    InGameEventsContainer _events;
    IAudioService _audio;

    void Construct(InGameEventsContainer events, IAudioService audio) => (_events, _audio) = (events, audio);

    protected override void OnEnabled() => _events.OnEndWaveBattle += Cheer;

    protected override void OnDisabled() => _events.OnEndWaveBattle -= Cheer;

    void Cheer()
    {
        var ribbon = _ribbon.Transform;
        // An earlier cheer may still be running, and its last step would hide the ribbon in the
        // middle of the new one.
        ribbon.KillTweens();
        ribbon.LocalScale = Vector2.Zero;
        _ribbon.Object.SetActive(true);
        _audio.PlaySfx(_sound);
        World.Effects.Play(_effect, Transform).Scaled(0.7f).InRealTime(false);
        World.Tweens.Sequence()
            .Then(ribbon.ScaleTo(1, 0.25f).Eased(Ease.EaseOutBack))
            .Pause(_seconds)
            .Then(ribbon.ScaleTo(0, 0.15f).Eased(Ease.EaseInBack))
            .Call(() => _ribbon.Object.SetActive(false))
            .BoundTo(ribbon);
    }
}
