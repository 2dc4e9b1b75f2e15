using Brimvale.Common.Rewards;
using Brimvale.Engine.Drawing;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A hero who is not chosen yet: the candidates pass in grey behind a question mark.</summary>
public sealed class UIRandomHeroRewardDisplay : ACyclingHeroRewardDisplay
{
    SceneObject questionMark, starsEffect;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        questionMark.SetActive(IsHeroesAvailable());
        starsEffect.SetActive(IsHeroesAvailable());
        if (IsHeroesAvailable()) heroImage.Look = Look.Grey;
    }
}
