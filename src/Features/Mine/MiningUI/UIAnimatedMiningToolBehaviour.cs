/*
 * Animates one mining tool from the drawing, motion and length in its IMiningToolAnimationInfo.
 * Initialize has to come first, as the action and its effect read that info. After that, OnUpdate
 * computes the pose anew in each frame from _time and _isActing, which the idle and action methods
 * reset. Appearing and disappearing are tweens on the component's own transform, so they do not
 * disturb the pose of the figure inside it.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Engine.Effects;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Mining;

/// <summary>A tool that moves: the pickaxe swings around its grip, the bomb swells until it is gone, the drill rattles.</summary>
public sealed class UIAnimatedMiningToolBehaviour : Component
{
    const float AppearSeconds = 0.2f, DisappearSeconds = 0.18f;

    /// <summary>The shares of their actions at which the pickaxe strikes and the bomb goes off.</summary>
    public const float StrikeAt = 0.2f, BlastAt = 0.3f;

    /// <summary>
    /// Degrees over the share of the action done: from -55 to 50 at the strike, then back through
    /// 36 to rest at 30.
    /// </summary>
    static readonly Curve Swing = new(new CurveKey(0, -55), new CurveKey(StrikeAt, 50, 1200), new CurveKey(0.3f, 36), new CurveKey(1, 30));

    Box _figure;
    Image _body, _part;

    IMiningToolAnimationInfo? _toolAnimationInfo;
    Effect? _actionVFXParticle;
    float _time, _timeScale = 1;
    bool _isActing;

    public float Height => GetComponent<Box>()!.Size.Y;

    public void Initialize(IMiningToolAnimationInfo info)
    {
        _toolAnimationInfo = info;
        // With a moving part the drawing comes in two sprites: drawing "a" and part "b" give
        // "a/-b" for the body and "a/b" for the part.
        _body.Sprite = info.MovingPart == null ? info.Drawing : $"{info.Drawing}/-{info.MovingPart}";
        _part.Sprite = info.MovingPart == null ? null : $"{info.Drawing}/{info.MovingPart}";
        // The pivot is the point the figure turns or grows around, hence the corner for a swing
        // and the middle for the rest.
        _figure.Anchor = _figure.Pivot = info.Motion == MiningToolMotion.Swing ? Anchor.BottomLeft : Anchor.Center;
    }

    public void SetTimeScale(float timeScale) => _timeScale = timeScale;

    public void PlayIdleAnimation() => (_isActing, _time) = (false, 0);

    /// <summary>Returns its length in seconds.</summary>
    public float PlayActionAnimation()
    {
        (_isActing, _time) = (true, 0);
        // Takes the first pose at once, so the idle pose is not seen for another frame.
        OnUpdate();
        // This is the length at a time scale of 1; at 2 the motion is over in half of it.
        return _toolAnimationInfo!.ActionSeconds;
    }

    public Tween PlayAppearAnimation()
    {
        Transform.LocalScale = new Vector2(0.5f);
        return Transform.ScaleTo(1, AppearSeconds).Eased(Ease.EaseOutBack).InRealTime();
    }

    public Tween PlayDisappearAnimation() => Transform.ScaleTo(0, DisappearSeconds).Eased(Ease.EaseInBack).InRealTime();

    public IEnumerator DisappearAndDestroy()
    {
        // Stopped first, so the effect does not play on beside a shrinking tool.
        _actionVFXParticle?.Stop();
        yield return PlayDisappearAnimation();
        Object.Destroy();
    }

    /// <param name="parent">What the effect moves with.</param>
    /// <param name="offset">From the tool's middle.</param>
    public void SpawnActionVFX(Box parent, Vector2 offset)
    {
        _actionVFXParticle?.Stop();
        var at = parent.FromScreen(GetComponent<Box>()!.ScreenRect.Center + offset);
        _actionVFXParticle = World.Effects.Play(_toolAnimationInfo!.ActionVFXParticle, parent.Transform, at);
    }

    protected override void OnUpdate()
    {
        if (_toolAnimationInfo == null) return;
        _time += World.Clock.RealDeltaTime * _timeScale;
        // The share stops at 1, so a finished action holds its end, while _time runs on and keeps
        // the waves going.
        var (figure, part, done) = (_figure.Transform, _part.Transform, Math.Min(_time / _toolAnimationInfo.ActionSeconds, 1));
        switch (_toolAnimationInfo.Motion)
        {
            case MiningToolMotion.Swing:
                figure.LocalRotation = _isActing ? Swing.Evaluate(done) : 5 * Wave(0.8f);
                break;
            case MiningToolMotion.Swell:
                // Grows with the square of the time: halfway to the blast it is at 1.125, at the
                // blast it would reach 1.5, each with a tremble of up to 0.06.
                var swelling = _isActing ? 1 + 0.5f * MathF.Pow(done / BlastAt, 2) + 0.06f * Wave(14) : 1 + 0.04f * Wave(1.2f);
                figure.LocalScale = new Vector2(_isActing && done >= BlastAt ? 0 : swelling);
                part.LocalRotation = 3 * Wave(7);
                break;
            case MiningToolMotion.Bore:
                figure.LocalPosition = _isActing ? new Vector2(4 * Wave(13), 6 * Wave(17)) : new Vector2(0, 4 * Wave(1.2f));
                // Mirrors the part on each half wave, which looks like turning: 12 waves a second
                // make 24 flips.
                part.LocalScale = new Vector2(Wave(_isActing ? 12 : 3) < 0 ? -1 : 1, 1);
                break;
        }
    }

    /// <summary>
    /// A sine between -1 and 1 that repeats the given number of times a second.
    /// </summary>
    float Wave(float timesASecond) => MathF.Sin(_time * timesASecond * MathF.Tau);
}
