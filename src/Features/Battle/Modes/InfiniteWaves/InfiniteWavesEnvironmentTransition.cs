using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Clouds that cross the field and hide a change of place.</summary>
public sealed class InfiniteWavesEnvironmentTransition : Component
{
    const float ReferenceWidth = 1080;

    List<Box> _clouds = [];
    /// <summary>Closes the gaps between the clouds at the moment of the change.</summary>
    CanvasGroup _mist;
    float _seconds = 1.2f;
    /// <summary>Pixels from the middle, at which a cloud is out of sight.</summary>
    float _reach = 1300;
    string _sound = "waves-clouds";

    IAudioService _audio;

    void Construct(IAudioService audio) => _audio = audio;

    public void Play(Action whenCovered)
    {
        Object.SetActive(true);
        _audio.PlaySfx(_sound);
        Cross(1);
        World.Tweens.Between(1, -1, _seconds, Cross).OnComplete(() => Object.SetActive(false)).BoundTo(this);
        World.Tweens.Call(_seconds / 2, whenCovered).BoundTo(this);
    }

    /// <param name="side">From 1, right of the window, to -1; they slow down in the middle.</param>
    void Cross(float side)
    {
        var reach = _reach + MathF.Max(0, GetComponent<Box>()!.ScreenRect.Width - ReferenceWidth) / 2;
        foreach (var (index, cloud) in _clouds.Index())
            cloud.Transform.LocalPosition = new Vector2(side * (0.35f + 0.65f * MathF.Abs(side)) * reach * (1 + 0.25f * index), 0);
        _mist.Alpha = Maths.Clamp01(1.4f - 3 * MathF.Abs(side));
    }
}
