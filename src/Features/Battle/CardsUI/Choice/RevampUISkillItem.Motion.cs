using System.Collections;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

public sealed partial class RevampUISkillItem
{
    /// <summary>From the press until the card is in the deck.</summary>
    public const float PickSeconds = 1.01f;

    const float FlightSeconds = 0.31f;
    const float HalfTurnSeconds = 0.09f;
    const float HoverLift = 16;
    const float ShadeAlpha = 0.34f;

    /// <summary>Falls, turns, rises and flies; the buttons under it stay.</summary>
    Transform _contentRoot;

    /// <summary>Effects are drawn for a card of 300x440; this object is stretched to ours.</summary>
    Transform _effects;

    CanvasGroup _group;
    CanvasGroup _buttons;
    SceneObject _back;
    string _hoverSound;

    /// <summary>One for each rarity.</summary>
    List<CardReveal> _reveals = [];

    bool _isHovered;

    CardReveal Reveal => _reveals.First(reveal => reveal.Rarity == Skill.GetRarityData().GetRarityType());

    /// <summary>Falls in face down and turns up, not before <paramref name="earliestTurn"/>. Returns when it will turn.</summary>
    public float AnimateEntrance(float delay, float duration, float earliestTurn)
    {
        StopAllRoutines();
        _contentRoot.KillTweens();
        _buttons.FadeTo(0, 0);
        _shade.FadeTo(0, 0);
        (_group.Interactable, _buttons.Alpha, _isHovered) = (false, 0, false);
        (_contentRoot.LocalPosition, _contentRoot.LocalScale) = (new Vector2(0, -World.Screen.Size.Y), Vector2.One);
        _contentRoot.LocalRotation = -14;
        ShowSide(isFaceUp: false);

        _contentRoot.MoveLocalTo(Vector2.Zero, duration).Eased(Ease.EaseOutCubic).After(delay).InRealTime();
        _contentRoot.RotateLocalTo(0, duration).Eased(Ease.EaseOutBack).After(delay).InRealTime().OnComplete(_haptics.TriggerSelection);
        var start = Math.Max(earliestTurn, delay + duration);
        StartRoutine(TurnUp(start));
        return start + Reveal.Suspense;
    }

    /// <summary>Comes forward with its new star, then flies into the deck; a card that is used up at once vanishes where it is.</summary>
    /// <param name="stage">Where a card that is taken alone shows itself off; several keep their places.</param>
    public void AnimatePick(Transform deck, Transform? stage)
    {
        Retire();
        ShowSide(isFaceUp: true);
        ShowSkillVisual();
        _shade.Object.SetActive(false);
        var picks = _choice.GetSkillActivationCount(Skill);
        _face.Stars.Celebrate(picks - 1);
        World.Effects.Play(Reveal.Effect, _effects);

        if (stage != null) _contentRoot.MoveTo(stage.Position, 0.3f).Eased(Ease.EaseOutCubic).InRealTime();
        _contentRoot.ScaleTo(stage is null ? 1.05f : 1.45f, 0.35f).Eased(Ease.EaseOutBack).InRealTime();
        StartRoutine(Fly(picks > 0 ? deck : null));
    }

    public void AnimateLeave()
    {
        Retire();
        _group.FadeTo(0, 0.2f);
        _contentRoot.ScaleTo(0.85f, 0.2f).InRealTime();
        _contentRoot.MoveLocalTo(new Vector2(0, 60), 0.2f).Eased(Ease.EaseInQuad).InRealTime();
    }

    IEnumerator TurnUp(float delay)
    {
        yield return Wait.RealSeconds(delay);
        _audio.PlaySfx(Reveal.Sound);
        if (Reveal.Suspense > 0)
        {
            _contentRoot.PunchRotation(4, Reveal.Suspense).InRealTime();
            yield return _contentRoot.ScaleTo(1.08f, Reveal.Suspense).InRealTime();
        }

        yield return _contentRoot.ScaleTo(new Vector2(0, 1.1f), HalfTurnSeconds).Eased(Ease.EaseInQuad).InRealTime();
        ShowSide(isFaceUp: true);
        World.Effects.Play(Reveal.Effect, _effects);
        _shade.FadeTo(ShadeAlpha, 0.4f).After(0.4f);
        _buttons.FadeTo(1, 0.12f);
        _buttons.Object.JLandInScale(0.22f, 0.7f, Ease.EaseOutBack);
        yield return _contentRoot.ScaleTo(1, HalfTurnSeconds * 2).Eased(Ease.EaseOutBack).InRealTime();
        _group.Interactable = true;
        FollowHover();
    }

    IEnumerator Fly(Transform? deck)
    {
        yield return Wait.RealSeconds(PickSeconds - FlightSeconds);
        if (deck is null)
        {
            _contentRoot.ScaleTo(0, FlightSeconds).Eased(Ease.EaseInBack).InRealTime();
            yield break;
        }

        _contentRoot.ScaleTo(0.16f, FlightSeconds).Eased(Ease.Linear).InRealTime();
        _contentRoot.RotateLocalTo(-24, FlightSeconds).InRealTime();
        yield return _contentRoot.MoveTo(deck.Position, FlightSeconds).Eased(Ease.EaseInQuad).InRealTime();
        _group.Alpha = 0;
    }

    void Retire()
    {
        StopAllRoutines();
        _contentRoot.KillTweens();
        _contentRoot.LocalRotation = 0;
        _group.Interactable = false;
        _buttons.FadeTo(0, 0.15f);
        _face.ToggleMoreInfoButton(false);
    }

    void ShowSide(bool isFaceUp)
    {
        _back.SetActive(!isFaceUp);
        _cardButton.Object.SetActive(isFaceUp);
    }

    void FollowHover()
    {
        var isHovered = _cardButton.IsHovered || _priceButton.IsHovered;
        if (!_group.Interactable || isHovered == _isHovered || !IsAffordable()) return;
        _isHovered = isHovered;
        if (isHovered) _audio.PlaySfx(_hoverSound);
        _contentRoot.KillTweens();
        _contentRoot.MoveLocalTo(new Vector2(0, isHovered ? -HoverLift : 0), 0.12f).InRealTime();
    }
}

/// <summary>How the cards of one rarity turn up.</summary>
public sealed class CardReveal
{
    public SkillRarityType Rarity;
    public string Effect = "";
    public string Sound = "";

    /// <summary>Seconds for which the card trembles face down, while its sound draws breath.</summary>
    public float Suspense;
}
