/*
 * Base for rewards that come out of a pack. Display stores the amount, StartAnimation runs the
 * entrance and the count side by side, and the opening panel waits for the seconds that
 * StartDiscardAnimation returns. Subclasses replace these steps.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

/// <summary>A reward that has just come out of a pack: it swells, and counts its amount up if it has one.</summary>
public class UICardPackRewardWithAmount : UIRewardDisplayItemBase
{
    protected Transform _content;
    protected Text? _amountText;
    protected IAudioService _audio;
    float _finalContentScale = 1.2f;
    bool _autoPlayAnimation;
    string _counterSound = "counter-tick";
    string _revealEffect = "reward-sparks";
    string _revealSound = "claim-burst";

    /// <summary>
    /// Set only by this class's Display, so an override that needs it must call the base first.
    /// </summary>
    public int TargetValue { get; private set; }

    void Initialize(IAudioService audio) => _audio = audio;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // A reward without an amount counts as 0, and one too large for an int is held at the
        // limit instead of wrapping.
        TargetValue = int.CreateSaturating((rewardInfo as IAmountRewardInfo)?.GetAmount() ?? 0);
        // CardPackOpenPanel calls StartAnimation itself; with this switched on there as well, both
        // routines would run twice.
        if (_autoPlayAnimation) StartAnimation();
    }

    public void StartAnimation()
    {
        StartRoutine(Appear());
        StartRoutine(CountToTargetValue());
    }

    /// <returns>The seconds that it takes to leave.</returns>
    public virtual float StartDiscardAnimation() => 0;

    protected virtual IEnumerator Appear()
    {
        _content.ScaleTo(_finalContentScale, 0.2f).Eased(Ease.EaseOutBack).InRealTime();
        // The effect comes in while the content is still swelling, 0.12 s into 0.2 s.
        yield return Wait.RealSeconds(0.12f);
        World.Effects.Play(_revealEffect, Transform);
        _audio.PlaySfx(_revealSound);
    }

    protected virtual IEnumerator CountToTargetValue()
    {
        if (_amountText == null) yield break;
        // Lets the swell end before the number starts to climb.
        yield return Wait.RealSeconds(0.33f);
        this.CountUp(0, TargetValue, value =>
        {
            _amountText.Value = $"+{value}";
            _amountText.Transform.JPunchWithReset(Vector2.One, new Vector2(0.15f), 0.1f);
            _audio.PlayOneShotSFX(_counterSound);
        });
    }
}
