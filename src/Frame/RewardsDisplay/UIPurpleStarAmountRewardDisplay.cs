/*
 * Shows the common look of the reward, then runs a tween from zero to the amount, whose every new
 * whole number rewrites the text and makes it pulse.
 */
using System.Numerics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Purple stars, whose number waits a moment and then counts up.</summary>
public sealed class UIPurpleStarAmountRewardDisplay : UIRewardDisplayItemBase
{
    const float WaitSeconds = 0.8f;
    const float CountSeconds = 1;

    Text AmountText;
    Tween? _counting;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        CountToTarget((int)((IAmountRewardInfo)rewardInfo).GetAmount(), WaitSeconds);
    }

    public void CountToTarget(int amount, float waitSeconds)
    {
        // Zero counts as written already, so the text stays empty during the wait and an amount of
        // 0 never shows "+0".
        var written = 0;
        AmountText.Value = "";
        // An earlier count would go on writing into the same text.
        _counting?.Kill();
        _counting = World.Tweens.Between(0, amount, CountSeconds, Write)
            .Eased(Ease.EaseOutQuad).After(waitSeconds).InRealTime().BoundTo(this);

        void Write(float value)
        {
            // Rounded up, so 0.2 already shows "+1".
            var count = (int)MathF.Ceiling(value);
            if (count == written) return;
            written = count;
            AmountText.Value = $"+{count}";
            AmountText.Transform.KillTweens();
            AmountText.Transform.LocalScale = new Vector2(1.15f);
            AmountText.Transform.ScaleTo(1, 0.05f).InRealTime();
        }
    }
}
