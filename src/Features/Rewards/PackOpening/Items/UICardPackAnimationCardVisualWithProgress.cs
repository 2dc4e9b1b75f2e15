/*
 * Reveals card shards in two routines that the base class starts together: Appear turns the card
 * over, and CountToTargetValue counts the amount and fills the bar. Display must come first, since
 * it sets _currentItem and TargetValue, which both routines read. The shards are already in the
 * player's total, so the bar starts from that total less the reward.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

/// <summary>Shards: their card comes out face down and turns up, and its bar climbs from where it stood before them.</summary>
public sealed class UICardPackAnimationCardVisualWithProgress : UICardPackRewardWithAmount
{
    const float HalfTurnSeconds = 0.08f;
    const float DiscardSeconds = 0.12f;

    RevampUISkillCardItemWithStats _visual;
    RevampUISkillCardItemWithProgress _sliderVisual;
    SceneObject _back;

    /// <summary>What is seen only once the card has turned.</summary>
    CanvasGroup _captions;

    Text _rarityName;
    SceneObject _readyText;
    string _readySound = "";
    List<Reveal> _reveals = [];

    ICardUpgradeService _cardUpgrades;
    ICardUpgradeServiceItem? _currentItem;

    /// <summary>
    /// Null when no card is shown or no entry fits its rarity; the name is then white, and Appear
    /// does nothing.
    /// </summary>
    Reveal? CurrentReveal => _reveals.Find(reveal => reveal.Rarity == _currentItem?.RarityType);

    void Construct(ICardUpgradeService cardUpgrades) => _cardUpgrades = cardUpgrades;

    public override void Display(IRewardInfo rewardInfo)
    {
        _currentItem = rewardInfo is ISpecificCardUpgradeRewardInfo shards ? _cardUpgrades.GetServiceItem(shards.GetSkillCardId()) : null;
        // A reward that isn't shards, or whose card has no service item, ends here and leaves the
        // display as it was.
        if (_currentItem is not { CardDefinition: var card }) return;
        // Must follow the lookup, because the base may start the animation at once, and precede
        // the bar, which needs TargetValue.
        base.Display(rewardInfo);
        _visual.ShowSkill(card, 0, _currentItem.Level, defenseFactor: 1, animateReveal: false);
        _sliderVisual.SetData(card, animateReveal: false);
        // With 35 shards owned, 10 of them from this reward, the bar starts at 25.
        _sliderVisual.SetProgressWithCustomCardsAmount(_currentItem.ShardsAmount - TargetValue);
        _rarityName.Key = card.GetRarityData().GetLocalizedName().Key;
        _rarityName.Color = CurrentReveal?.Color ?? Color.White;
    }

    public override float StartDiscardAnimation()
    {
        // Appear and the count must stop first, or they would go on moving the card as it leaves.
        StopAllRoutines();
        _captions.FadeTo(0, DiscardSeconds);
        _content.KillTweens();
        _content.MoveLocalTo(new Vector2(-700, 60), DiscardSeconds).Eased(Ease.EaseInQuad).InRealTime();
        _content.RotateLocalTo(-25, DiscardSeconds).InRealTime();
        return DiscardSeconds;
    }

    protected override IEnumerator Appear()
    {
        if (CurrentReveal is not { } reveal) yield break;
        yield return Wait.RealSeconds(0.14f);
        _audio.PlaySfx(reveal.Sound);
        if (reveal.Suspense > 0) yield return _content.PunchRotation(6, reveal.Suspense, vibrato: 24).InRealTime();
        // The card narrows to nothing, the back is removed while it is edge-on, and it widens
        // again with the face showing.
        yield return _content.ScaleTo(new Vector2(0, 1.08f), HalfTurnSeconds).Eased(Ease.EaseInQuad).InRealTime();
        _back.SetActive(false);
        _content.ScaleTo(1, 3 * HalfTurnSeconds).Eased(Ease.EaseOutBack).InRealTime();
        _captions.FadeTo(1, 2 * HalfTurnSeconds);
        World.Effects.Play(reveal.Effect, _content.Parent!);
    }

    protected override IEnumerator CountToTargetValue()
    {
        if (_currentItem is not { ShardsAmount: var shards } card) yield break;
        // Keeps the count behind the turn. With a suspense of 0.5 s the card is edge-on at about
        // 0.14 + 0.5 + 0.08 = 0.72 s, and counting starts at 0.5 + 0.33 = 0.83 s.
        yield return Wait.RealSeconds(CurrentReveal?.Suspense ?? 0);
        // One shard was given, yet the total is 0: the card is announced as new, with no count and
        // no climbing bar.
        if (shards == 0 && TargetValue == 1)
        {
            _amountText!.SetKey("cardview.new");
            _amountText.Object.JLandInScale(0.33f, scaleFromMultiplier: 3, Ease.EaseOutBack);
            yield break;
        }

        // The base returns as soon as its count has started, so the number and the bar climb
        // together.
        yield return base.CountToTargetValue();
        this.CountUp(shards - TargetValue, shards, shown =>
        {
            _sliderVisual.SetProgressWithCustomCardsAmount(shown);
            // The label lands at the first value that is enough for the next level. If 30 are
            // needed and the bar climbs from 25 to 35, that is the first value of 30 or more.
            if (_readyText.ActiveSelf || card.IsMaxLevel() || shown < card.GetShardsRequiredForLevelUp(card.Level)) return;
            _readyText.JLandInScale();
            _audio.PlaySfx(_readySound);
        });
    }

    /// <summary>How a card of one rarity turns up.</summary>
    public sealed class Reveal
    {
        public SkillRarityType Rarity;
        public Color Color;
        public string Effect = "";
        public string Sound = "";

        /// <summary>The seconds for which it trembles first.</summary>
        public float Suspense;
    }
}
