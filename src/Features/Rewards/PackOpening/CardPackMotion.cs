using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

/// <summary>How a pack moves: it flies in, floats, spins, strains, bursts, and sinks to the bottom. On real time.</summary>
public sealed class CardPackMotion : Component
{
    const float ArriveSeconds = 0.55f;
    const float SpinSeconds = 0.42f;
    const float ChargeSeconds = 0.7f;
    const float TearSeconds = 0.4f;

    /// <summary>Its own object travels; this one floats within it, and the model leaps and shakes within that.</summary>
    Transform _float;

    CardPackModel _model;
    SceneObject _chargeFX;

    /// <summary>Where it bursts; what flies out stays there when the pack sinks.</summary>
    Transform _stage;

    /// <summary>Where the open pack stands, and how large.</summary>
    Box _rest;

    float _restScale = 0.42f;
    Graphic _flash;
    string _arriveSound = "";
    string _burstSound = "";
    string _tapEffect = "";
    string _burstEffect = "";

    IAudioService _audio;
    Tween? _spin;
    float _speed = 1;

    Transform Body => _model.Transform;

    void Construct(IAudioService audio) => _audio = audio;

    /// <param name="source">What it flies in from; without one it comes up from below.</param>
    public void Arrive(Box? source)
    {
        World.Interface.UpdateLayout();
        var home = GetComponent<Box>()!.ScreenRect;
        var start = source is { IsDestroyed: false } ? source.ScreenRect : Rect.Around(_rest.ScreenRect.Center, home.Size / 4);
        Transform.LocalPosition = start.Center - home.Center;
        Transform.LocalScale = new Vector2(start.Height / Math.Max(home.Height, 1));
        Transform.LocalRotation = -20;
        Transform.MoveLocalTo(Vector2.Zero, ArriveSeconds).Eased(Ease.EaseOutCubic).InRealTime();
        Transform.ScaleTo(1, ArriveSeconds).Eased(Ease.EaseOutBack).InRealTime();
        Transform.RotateLocalTo(0, ArriveSeconds).Eased(Ease.EaseOutBack).InRealTime();
        _audio.PlaySfx(_arriveSound);
    }

    /// <summary>A leap in which it turns its edge to the player; what comes round may be another pack.</summary>
    public void Spin(Action atTheTop)
    {
        _spin?.Kill();
        World.Effects.Play(_tapEffect, Transform);
        _spin = World.Tweens.Over(SpinSeconds, t =>
        {
            var height = MathF.Sin(t * MathF.PI);
            Body.LocalPosition = new Vector2(0, -70 * height);
            Body.LocalScale = new Vector2(Math.Max(MathF.Abs(MathF.Cos(t * MathF.PI)), 0.04f), 1 + 0.14f * height);
            _model.Whiteness = 0.8f * height * height * height;
            if (t >= 0.5f) atTheTop();
        }).Eased(Ease.EaseOutSine).InRealTime().BoundTo(this);
    }

    public void Hurry() => _speed *= 2;

    public IEnumerator Burst()
    {
        _spin?.Complete();
        _chargeFX.SetActive(true);
        for (var t = 0f; t < 1; t += Clock.RealDeltaTime * _speed / ChargeSeconds)
        {
            Body.LocalRotation = 7 * t * MathF.Sin(t * t * 60);
            Body.LocalScale = new Vector2(1 + 0.14f * t * t, 1 - 0.16f * t * t);
            _model.Whiteness = 0.85f * t * t * t;
            yield return null;
        }

        Tear();
        for (var t = 0f; t < 1; t += Clock.RealDeltaTime * _speed / TearSeconds) yield return null;

        Transform.KillTweens(complete: true);
        Transform.MoveTo(_rest.Transform.Position, 0.3f).Eased(Ease.EaseOutCubic).InRealTime();
        Transform.ScaleTo(_restScale, 0.3f).Eased(Ease.EaseOutCubic).InRealTime();
    }

    /// <summary>Throws something out of the pack, up to its own place.</summary>
    public void Spit(Transform reward)
    {
        reward.KillTweens();
        World.Interface.UpdateLayout();
        reward.Position = Transform.Position;
        reward.LocalScale = new Vector2(0.15f);
        reward.MoveLocalTo(Vector2.Zero, 0.24f).Eased(Ease.EaseOutCubic).InRealTime();
        reward.ScaleTo(1, 0.3f).Eased(Ease.EaseOutBack).InRealTime();
        Body.JPunchWithReset(Vector2.One, new Vector2(-0.14f, 0.2f), 0.35f);
    }

    protected override void OnUpdate()
    {
        var time = Clock.RealTime;
        _float.LocalPosition = new Vector2(0, 14 * (float)Math.Sin(time * 2.2));
        _float.LocalRotation = 2 * (float)Math.Sin(time * 1.5);
    }

    void Tear()
    {
        _chargeFX.SetActive(false);
        _model.Whiteness = 0;
        Body.LocalRotation = 0;
        Body.LocalScale = new Vector2(0.86f, 1.2f);
        Body.ScaleTo(1, 0.35f).Eased(Ease.EaseOutBack).InRealTime();

        var top = _model.Hinge;
        top.RotateLocalTo(150, 0.55f).Eased(Ease.EaseOutQuad).InRealTime();
        top.MoveLocalTo(new Vector2(420, -620), 0.55f).Eased(Ease.EaseOutQuad).InRealTime();
        top.ScaleTo(0, 0.2f).After(0.35f).InRealTime();

        _flash.Color = _flash.Color.WithAlpha(0.6f);
        _flash.FadeTo(0, 0.3f);
        _audio.PlaySfx(_burstSound);
        World.Effects.Play(_burstEffect, _stage);
    }
}
