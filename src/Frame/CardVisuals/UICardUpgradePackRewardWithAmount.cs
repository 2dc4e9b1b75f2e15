/*
 * Animates one pack reward in steps that depend on their order. Display stores the amount,
 * StartAnimation puts the content at the pack and enlarges it, and MoveToGridPos sends it home and
 * starts CountToTargetValue, which subclasses can extend. Only the content moves, so the object
 * itself keeps its place in the grid.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Cards;

/// <summary>A reward out of a card pack: it pops up at the pack, flies to its place among the others and counts its amount up.</summary>
public class UICardUpgradePackRewardWithAmount : UIRewardDisplayItemBase
{
    const float MoveSeconds = 0.2f;

    protected Text _amountText;

    Transform _content;
    string _counterSound;

    IAudioService _audio;

    public int TargetValue { get; private set; }

    void Construct(IAudioService audio) => _audio = audio;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // Rewards without an amount count as 1, and larger ones are capped at int.MaxValue so that
        // the cast can't overflow.
        TargetValue = (int)BigInteger.Min((rewardInfo as IAmountRewardInfo)?.GetAmount() ?? 1, int.MaxValue);
    }

    /// <param name="spawnPosition">Where the pack is, in the window.</param>
    public void StartAnimation(Vector2 spawnPosition)
    {
        _content.Position = spawnPosition;
        _content.ScaleTo(2, MoveSeconds).Eased(Ease.EaseOutBack).InRealTime();
    }

    public void MoveToGridPos()
    {
        if (!IsActiveAndEnabled) return;
        // Stops the growth towards 2, which would otherwise compete with the shrinking to 1.
        _content.KillTweens();
        _content.MoveLocalTo(Vector2.Zero, MoveSeconds).InRealTime();
        _content.ScaleTo(1, MoveSeconds).InRealTime();
        StartRoutine(CountToTargetValue());
    }

    /// <summary>
    /// Content and amount stay invisible until their own animations scale them up.
    /// </summary>
    protected override void OnEnabled() => _content.LocalScale = _amountText.Transform.LocalScale = Vector2.Zero;

    protected virtual IEnumerator CountToTargetValue()
    {
        // Outlasts the 0.2 second flight, so counting begins after landing.
        yield return Wait.RealSeconds(0.33f);
        yield return this.CountUp(0, TargetValue, value =>
        {
            _amountText.Value = $"+{value}";
            _amountText.Transform.JPunchWithReset(Vector2.One, new Vector2(0.15f), 0.1f);
            _audio.PlayOneShotSFX(_counterSound);
        });
    }
}
