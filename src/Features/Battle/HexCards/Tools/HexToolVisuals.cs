using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>What is seen of a tool that stands in a lane.</summary>
public sealed class HexToolVisuals : Component
{
    const float PopSeconds = 0.25f;

    static readonly Vector2 Punch = new(0.2f, 0.2f);

    /// <summary>The tool's picture, where trails start and end.</summary>
    Transform _visualsContainer;

    /// <summary>Shown while the tool works.</summary>
    SceneObject? _activeState;

    /// <summary>Shown while it rests.</summary>
    SceneObject? _inactiveState;

    /// <summary>This very tool, to leave one behind when the lane moves on.</summary>
    Template<HexToolVisuals>? _copy;

    IInstantiator _instantiator;
    IEnvironmentScrollAnimationConfig _scroll;
    IAudioService _audio;
    Tween? _punchTweener;
    HexToolVisuals? _behindClone;

    public event Action? OnMakeActive;
    public event Action? OnMakeInactive;

    public bool IsActive { get; private set; }

    public Transform VisualsContainer => _visualsContainer;

    void Construct(IInstantiator instantiator, IEnvironmentScrollAnimationConfig scroll, IAudioService audio) =>
        (_instantiator, _scroll, _audio) = (instantiator, scroll, audio);

    protected override void OnCreated() => ShowState();

    protected override void OnDisabled() => _punchTweener?.Complete();

    /// <summary>Hides it until <see cref="Land"/>.</summary>
    public void AwaitLanding() => Transform.LocalScale = Vector2.Zero;

    /// <summary>The trail of the bought card has arrived: pops up in a puff of dust.</summary>
    public void Land()
    {
        Transform.ScaleTo(1, PopSeconds).Eased(Ease.EaseOutBack).InRealTime();
        if (!Object.ActiveInHierarchy) return;

        World.Effects.Play("hex-tool-arrive", _visualsContainer.Position);
        _audio.PlaySfx("land");
    }

    /// <param name="animated">Hops, to show that it is ready.</param>
    public void MakeActive(bool animated)
    {
        IsActive = true;
        OnMakeActive?.Invoke();
        ShowState();
        if (animated) PlayEffect();
    }

    public void MakeInactive()
    {
        IsActive = false;
        OnMakeInactive?.Invoke();
        ShowState();
    }

    /// <summary>The gesture with which the tool acts.</summary>
    public void PlayEffect()
    {
        _punchTweener?.Complete();
        _punchTweener = _visualsContainer.PunchScale(Punch, PopSeconds);
    }

    /// <summary>Leaves a copy at this place, if the lane moves on.</summary>
    public void SpawnBehindClone()
    {
        if (_scroll.GetPlayerOffset() <= 0 || _copy == null) return;

        TryDestroyBehindClone();
        _behindClone = _instantiator.Instantiate(_copy, Object.Parent);
        _behindClone.Transform.Position = Transform.Position;
        if (IsActive) _behindClone.MakeActive(animated: false);
    }

    public void TryDestroyBehindClone()
    {
        _behindClone?.Object.Destroy();
        _behindClone = null;
    }

    void ShowState()
    {
        _activeState?.SetActive(IsActive);
        _inactiveState?.SetActive(!IsActive);
    }
}
