/*
 * Draws one daily pack and reports clicks on it. Init must come first, as it sets picture and
 * click action; SetState then follows the stars as they land. Both draw through Show, but only
 * SetState plays effects, and only when the status changes. The pack decides nothing itself:
 * status and numbers come from the caller.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel.Features.PurpleStarsDailyPacks;

public enum EDailyPacksStatus { Locked, Unlocking, Unclaimed, Claimed }

/// <summary>One pack of the row at home: dark while it waits, counting while it fills, restless when it is full.</summary>
public sealed class PurpleStarsDailyPack : Component
{
    const float ReadyScale = 1.12f;
    const float ReadyTilt = -6;
    const float SecondsBetweenWiggles = 1.8f;

    Image _packImage;
    Text _counterText;
    List<SceneObject> _readyMarks = [];
    SceneObject _claimedMark;
    Transform _bumpRoot;
    Box _unclaimedButton;
    string _unlockSound = "";
    string _unlockEffect = "";

    IAudioService _audio;
    IHapticService _haptics;
    Action? _onClick;

    public EDailyPacksStatus Status { get; private set; }

    /// <summary>The stars that it shows.</summary>
    public int Progress { get; private set; }

    public Box Picture => _packImage;

    void Construct(IAudioService audio, IHapticService haptics) => (_audio, _haptics) = (audio, haptics);

    /// <summary>
    /// Draws without sound or punch, so rebuilding the row does not celebrate a full pack again.
    /// </summary>
    public void Init(IRewardPackDefinition definition, EDailyPacksStatus status, int current, int required, Action onClick)
    {
        _packImage.Sprite = definition.PackIcon;
        _onClick = onClick;
        Show(status, current, required);
    }

    public void SetState(EDailyPacksStatus status, int current, int required)
    {
        // Kept before Show overwrites Status, or no change could be seen.
        var before = Status;
        Show(status, current, required);
        if (status == before) return;
        if (status == EDailyPacksStatus.Unlocking) _counterText.Object.JShowScalePop();
        if (status != EDailyPacksStatus.Unclaimed) return;

        _audio.PlaySfx(_unlockSound);
        World.Effects.Play(_unlockEffect, Transform);
        _bumpRoot.JPunch(new Vector2(0.45f), 0.45f);
    }

    /// <summary>
    /// A smaller punch than the one for a pack that has just become full.
    /// </summary>
    public void PlayBump()
    {
        _bumpRoot.JPunch(new Vector2(0.2f), 0.3f);
        _haptics.TriggerLightImpact();
    }

    /// <summary>
    /// The middle of the button horizontally, at its Min.Y edge.
    /// </summary>
    public Vector2 GetPopupOrigin() => _unclaimedButton.ScreenRect.Center with { Y = _unclaimedButton.ScreenRect.Min.Y };

    public SceneObject GetUnclaimedButton() => _unclaimedButton.Object;

    protected override void OnUpdate()
    {
        if (Status != EDailyPacksStatus.Unclaimed) return;
        // Starts again every 1.8 seconds. The phase comes from the clock and not from the pack, so
        // all full packs wiggle together.
        var time = (float)(Clock.RealTime % SecondsBetweenWiggles);
        // A swing around the resting tilt that dies away: about 0.056 seconds in, it adds 6.8 to
        // -6, and after one second less than 0.1.
        _packImage.Transform.LocalRotation = ReadyTilt + 9 * MathF.Sin(time * 28) * MathF.Exp(-time * 5);
    }

    void BUTTON_OnClick() => _onClick?.Invoke();

    /// <summary>
    /// Sets every visual from the status alone, so it can go from any status to any other.
    /// </summary>
    void Show(EDailyPacksStatus status, int current, int required)
    {
        (Status, Progress) = (status, current);
        var isReady = status == EDailyPacksStatus.Unclaimed;
        _packImage.Look = status == EDailyPacksStatus.Claimed ? Look.Grey : Look.Plain;
        _packImage.Color = status is EDailyPacksStatus.Locked or EDailyPacksStatus.Claimed ? Color.FromRgb(0x8A84A8) : Color.White;
        _packImage.Transform.LocalScale = new Vector2(isReady ? ReadyScale : 1);
        // Also straightens a pack that was claimed in the middle of a wiggle, since OnUpdate then
        // stops touching it.
        _packImage.Transform.LocalRotation = isReady ? ReadyTilt : 0;
        foreach (var mark in _readyMarks) mark.SetActive(isReady);
        _claimedMark.SetActive(status == EDailyPacksStatus.Claimed);
        _counterText.Object.SetActive(status == EDailyPacksStatus.Unlocking);
        // Counts down what is missing: 1 of 3 shows 2.
        _counterText.Value = $"{Math.Max(0, required - current)}";
    }
}
