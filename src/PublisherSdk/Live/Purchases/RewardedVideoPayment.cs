namespace Zarnok.Live.Core;

/// <summary>Shows the videos one after the other; one that is left early fails them all.</summary>
public sealed class RewardedVideoPayment(RewardedVideoPrice price, Pemberkit pemberkit) : Payment
{
    public string Type => "rv";
    public int RVLeft { get; private set; }

    public override bool CanAfford() => pemberkit.IsRewardedVideoAvailable(false);

    public override void Start()
    {
        SetState(PaymentState.Started);
        if (!CanAfford())
        {
            SetState(PaymentState.Failed);
            return;
        }
        RVLeft = price.amount;
        pemberkit.ShowRewardedVideo(OnRVComplete, null);
    }

    void OnRVComplete(bool watchedEntirely)
    {
        if (!watchedEntirely) SetState(PaymentState.Failed);
        else if (--RVLeft < 1) SetState(PaymentState.Paid);
        else pemberkit.ShowRewardedVideo(OnRVComplete, null);
    }
}
