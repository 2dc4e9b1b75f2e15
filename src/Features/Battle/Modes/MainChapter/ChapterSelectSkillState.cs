using System.Collections;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A chapter's choice of cards: it notes the balls before and after for the wave's report.</summary>
public sealed class ChapterSelectSkillState(IMainChapterAnalytics analytics) : SelectSkillState
{
    public override void OnExit()
    {
        base.OnExit();
        analytics.SetBallBalanceAfterPurchase(Skills.ExperienceBalls);
    }

    protected override IEnumerator Play()
    {
        analytics.SetBallBalanceBeforePurchase(Skills.ExperienceBalls);
        return base.Play();
    }
}
