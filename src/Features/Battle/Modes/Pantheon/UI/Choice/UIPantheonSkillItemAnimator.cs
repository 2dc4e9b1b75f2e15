/*
 * Animates a card by tweening the scale and rotation of one transform, and lights the glow that
 * suits a hex card in this lane. Initialize comes first: it puts out the old glow, stores the card
 * and resets the pose. The show, move, activate and hide calls then each end the running tweens of
 * _card before they start their own, so two animations do not pull at the same values.
 * _isActivationVfxEnabled records whether a glow is lit and guards both switching methods.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>How a card of the choice moves within its place, and the glow of a hex card that is about to act.</summary>
public sealed class UIPantheonSkillItemAnimator : Component
{
    const float ActiveScale = 1.12f;

    /// <summary>Turned, swollen and shrunk, while its widget travels.</summary>
    Transform _card;

    List<ActivationTypeVfxPair> _activationVfxPairs = [];

    IPantheonLaneLevelBehaviour _lane;
    ISkillCardDefinition? _skillCardDefinition;
    bool _isActivationVfxEnabled;

    void Construct(IPantheonLaneLevelBehaviour lane) => _lane = lane;

    public void Initialize(ISkillCardDefinition card)
    {
        // Must clear the flag for a reused widget: were it still set, TryEnableActivationVfx would
        // return early and leave the former card's glow burning.
        TryDisableAllActivationVfx();
        _skillCardDefinition = card;
        Rest();
    }

    public void PlayShowFromNoneAnimation()
    {
        TryDisableAllActivationVfx();
        Rest();
        _card.LocalScale = new Vector2(0.5f);
        _card.LocalRotation = -12;
        _card.ScaleTo(1, 0.3f).Eased(Ease.EaseOutBack).InRealTime();
        _card.RotateLocalTo(0, 0.3f).Eased(Ease.EaseOutBack).InRealTime();
    }

    /// <summary>
    /// A hero's card only swells, because TryEnableActivationVfx returns for anything but a hex
    /// card.
    /// </summary>
    public void PlayMoveToActivationAnimation()
    {
        TryEnableActivationVfx();
        Swell();
    }

    public void PlayMoveToActivationUpAnimation()
    {
        TryEnableActivationVfx();
        Swell();
    }

    public void PlayActivateAnimation()
    {
        // Completed rather than just stopped, so the punch starts from the full swollen size of
        // 1.12 and not from somewhere on the way to it.
        _card.KillTweens(complete: true);
        _card.PunchScale(new Vector2(0.16f), 0.4f, vibrato: 6).InRealTime();
    }

    public void PlayHideToNoneAnimation() => Shrink(0.22f);

    public void PlayHideToNoneAnimationForRefresh() => Shrink(0.12f);

    public void TryEnableActivationVfx()
    {
        if (_isActivationVfxEnabled || _skillCardDefinition is not PantheonAttributeSkillCard card) return;

        var type = card.GetHexCardActivationVfxType(_lane.LaneId);
        // Puts out every effect before the match is looked up, so at most one stays lit. If no
        // pair has the type, all remain dark and the flag stays false, which lets a later call try
        // again.
        foreach (var pair in _activationVfxPairs) pair.Effect.SetActive(false);
        if (_activationVfxPairs.Find(pair => pair.Type == type) is not { } own) return;

        own.Effect.SetActive(true);
        _isActivationVfxEnabled = true;
    }

    public void TryDisableAllActivationVfx()
    {
        if (!_isActivationVfxEnabled) return;
        foreach (var pair in _activationVfxPairs) pair.Effect.SetActive(false);
        _isActivationVfxEnabled = false;
    }

    /// <summary>
    /// Sets the pose by hand after stopping the tweens, so it ends at scale 1 and rotation 0
    /// wherever they were.
    /// </summary>
    void Rest()
    {
        _card.KillTweens();
        (_card.LocalScale, _card.LocalRotation) = (Vector2.One, 0);
    }

    void Swell()
    {
        Rest();
        _card.ScaleTo(ActiveScale, 0.2f).Eased(Ease.EaseOutBack).InRealTime();
    }

    /// <summary>
    /// Starts from the present size without Rest, so a swollen card goes from 1.12 to 0.5 without a
    /// jump. The card stays small and turned afterwards, until Initialize or another animation that
    /// calls Rest restores it.
    /// </summary>
    void Shrink(float seconds)
    {
        TryDisableAllActivationVfx();
        _card.KillTweens();
        _card.ScaleTo(0.5f, seconds).Eased(Ease.EaseInQuad).InRealTime();
        _card.RotateLocalTo(10, seconds).Eased(Ease.EaseInQuad).InRealTime();
    }

    /// <summary>The glow for one kind of hex card.</summary>
    public sealed class ActivationTypeVfxPair
    {
        public HexCardActivationVfxType Type { get; init; }
        public SceneObject Effect { get; init; } = null!;
    }
}
