/*
 * Draws a weighted slice of a prize wheel and stores the slice, the reroll count and the used flag
 * under the wheel's id, so that a wheel rebuilt by a reload finds them again. SpinWheel draws,
 * then either completes the spin or starts the purchase, whose success completes it. A reroll runs
 * as a transaction of its own, and only its success draws again and completes the spin anew.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Offers;

public enum DrawMode { Replacement, NoReplacement }

/// <summary>Whether the wheel is spun for nothing and its prize then offered, or paid for before it turns.</summary>
public enum SpinType { SPIN_FIRST, PAY_FIRST }

/// <summary>A prize wheel, with paid rerolls up to a limit each day.</summary>
public sealed class Spin : Feature
{
    /// <summary>A weight for each reward.</summary>
    public List<int> probabilities = [];

    public List<Reward> rewards = [];
    public SpinType spinType;
    public int rerollLimit;
    public IPrice? spinPrice;
    public IPrice? rerollPrice;

    readonly DrawMode _drawMode;

    public Spin(LiveContext context) : base(context)
    {
        statusChanged += OnFeatureStatusChanged;
        _drawMode = context.Settings.drawMode;
    }

    /// <summary>The slice drawn last; -1 before the first draw, and when the wheel no longer has that slice.</summary>
    public int RewardIndex
    {
        get => Context.Stored.GetInt("rewardIndex" + id, -1) is >= 0 and var index && index < rewards.Count ? index : -1;
        set => Context.Stored.SetInt("rewardIndex" + id, value);
    }

    public int RerollCount
    {
        get => Context.Stored.GetInt("rerollCount" + id);
        set => Context.Stored.SetInt("rerollCount" + id, value);
    }

    public bool SpinUsed
    {
        get => Context.Stored.GetBool("spinUsed" + id);
        set => Context.Stored.SetBool("spinUsed" + id, value);
    }

    public Reward? RewardObtained => rewards.ElementAtOrDefault(RewardIndex);

    /// <summary>
    /// The count is checked first because Min throws on an empty list. The sum is taken in long
    /// because the int Sum in Pick throws on overflow: two weights of 2,000,000,000 are refused
    /// here instead of failing at the draw.
    /// </summary>
    public override bool AreRewardsValid =>
        rewards.Count > 0 && probabilities.Count == rewards.Count && probabilities.Min() >= 0 &&
        probabilities.Sum(weight => (long)weight) <= int.MaxValue;

    public override bool ShouldDisplayBadges => visual.displayMenuBadge && CanUseBadge(ConditionFlags.Spin);

    public override void SetupItems(Item[] items) => rewards.ForEach(reward => reward.SetupItems(items));

    public override IPrice? GetPrice() => spinPrice;

    public override Reward? GetReward() => RewardObtained;

    public override IReadOnlyList<Reward> GetRewards() => rewards;

    public override List<ItemToQuantity> GetAllFeatureItems() => [.. rewards.SelectMany(reward => reward.items)];

    public override Dictionary<string, object?> GetContextParameters() =>
        new(base.GetContextParameters()) { ["feature_id"] = id, ["feature_type"] = type };

    public void SpinWheel()
    {
        // The slice is stored before Purchase because GetReward, which says what a purchase would
        // give, looks the prize up by this index.
        RewardIndex = Draw();
        if (spinType == SpinType.PAY_FIRST) Purchase();
        else CompleteSpin();
    }

    public int GetRandomReward() =>
        Pick(except: -1) ?? throw new InvalidOperationException("Failed to select a reward. Check the probabilities list.");

    /// <summary>Never the same slice twice running, unless no other can come up.</summary>
    public int GetNewRandomReward() => RewardIndex < 0 ? GetRandomReward() : Pick(except: RewardIndex) ?? RewardIndex;

    public void CompleteSpin()
    {
        SpinUsed = true;
        SetStatus(nameof(SpinStatus.SpinCompleted));
    }

    public void Reroll()
    {
        var transaction = new Transaction(Context, id, rerollPrice, Reward.Empty);
        // Subscribed before Start, so that an end reported during that call is heard too.
        transaction.transactionCompleted += OnRerollCompleted;
        SetStatus(nameof(SpinStatus.RerollStarted));
        Context.Transactions.Start(transaction);
    }

    public void OnRerollCompleted(Transaction transaction, bool succeed)
    {
        SetStatus(succeed ? nameof(SpinStatus.RerollPurchased) : nameof(SpinStatus.RerollFailed));
        if (!succeed) return;
        // The status goes out on exactly the reroll that reaches the limit: with a limit of 3, the
        // third one raises it and still gets its draw below.
        if (++RerollCount == rerollLimit) SetStatus(nameof(SpinStatus.SpinLimitedReached));
        RewardIndex = Draw();
        CompleteSpin();
    }

    public void ResetRerollCount() => (SpinUsed, RewardIndex, RerollCount) = (false, -1, 0);

    /// <summary>A transaction without rewards is a reroll.</summary>
    public override void LinkTransaction(Transaction transaction)
    {
        if (transaction.Rewards is not [])
        {
            base.LinkTransaction(transaction);
            return;
        }
        // Removing first keeps a single subscription when the same transaction is linked again; a
        // second would count one reroll twice and draw twice.
        transaction.transactionCompleted -= OnRerollCompleted;
        transaction.transactionCompleted += OnRerollCompleted;
    }

    public override void OnTransactionCompleted(Transaction transaction, bool succeed)
    {
        base.OnTransactionCompleted(transaction, succeed);
        if (succeed && spinType == SpinType.PAY_FIRST) CompleteSpin();
    }

    public void OnFeatureStatusChanged(string status, IFeature feature)
    {
        if (status == nameof(FeatureStatus.PurchaseFailed)) SetStatus(nameof(FeatureStatus.Idle));
    }

    int Draw() => _drawMode == DrawMode.Replacement ? GetRandomReward() : GetNewRandomReward();

    /// <summary>
    /// Takes each weight in turn from a random number until it falls below zero. With weights 50,
    /// 30 and 20 and slice 1 left out, they become 50, 0 and 20; a 60 drops to 10, stays at 10,
    /// then reaches -10, so slice 2 is picked. A zero weight can't carry it below zero, so null
    /// comes back when no slice has any weight left.
    /// </summary>
    int? Pick(int except)
    {
        var weights = probabilities.Select((weight, index) => index == except ? 0 : weight).ToList();
        var left = Context.Random.Range(0, weights.Sum());
        return weights.FindIndex(weight => (left -= weight) < 0) is >= 0 and var picked ? picked : null;
    }
}
