namespace Zarnok.Live.Offers;

/// <summary>Several offers in one: side by side, where buying one completes it, or a chain that is bought step by step.</summary>
public sealed class NPO(LiveContext context) : FeatureSet(context)
{
    /// <summary>The type of a chain, as against "2PO" and "3PO".</summary>
    public const string ChainType = "NPO";

    public bool onePurchaseOnly;
    public bool isChained;

    /// <summary>The chain starts over in place of completing.</summary>
    public bool isEndless;

    /// <summary>What it was built from, which its campaign keeps while the chain is under way.</summary>
    public IServerFeature? serverNPO;

    /// <summary>How often the chain has been started.</summary>
    public int CurrentCycle { get; set; } = 1;

    public int CurrentStep { get; set; }
    public int ChainStepNumber => CurrentStep + 1;
    public int TotalChainSteps => Features.Count;
    public bool AllPurchased => CurrentStep == 0 && CurrentCycle > 1;
    public string? currentStepPriceType => GetPrice()?.type;

    public override bool IsBuyAllPriceValid => (buyAllPrice is null || !isEndless) && base.IsBuyAllPriceValid;

    string StepKey => "currentStep" + id;
    string CycleKey => "cycleCount" + id;

    public void Initialize()
    {
        // The chain may have become shorter since the step was stored.
        CurrentStep = Context.Stored.GetInt(StepKey) is >= 0 and var step && step < Features.Count ? step : 0;
        CurrentCycle = Context.Stored.GetInt(CycleKey, 1);
        foreach (var feature in Features) feature.triggers = triggers;
        statusChanged += OnStatusChanged;
    }

    public void OnStatusChanged(string status, IFeature feature)
    {
        switch (status)
        {
            case nameof(FeatureStatus.Idle):
                SelectedFeature = null;
                _isBuyAllTransactionStarted = false;
                break;
            case nameof(FeatureSetStatus.SubFeaturePurchaseSuccess):
                if (_isBuyAllTransactionStarted) Finish();
                else if (isChained) IncreaseProgression();
                else SetStatus(nameof(NPOStatus.NPOCompleted));
                break;
            case nameof(FeatureSetStatus.SubFeaturePurchaseFailed):
                SetStatus(nameof(FeatureStatus.Idle));
                break;
        }
    }

    public void IncreaseProgression()
    {
        if (++CurrentStep >= Features.Count)
        {
            CurrentCycle++;
            CurrentStep = 0;
            Finish();
        }
        Save();
    }

    public void Save()
    {
        Context.Stored.SetInt(StepKey, CurrentStep);
        Context.Stored.SetInt(CycleKey, CurrentCycle);
    }

    /// <summary>Takes effect at the next start or reload.</summary>
    public void Reset()
    {
        Context.Stored.DeleteKey(StepKey);
        Context.Stored.DeleteKey(CycleKey);
    }

    /// <summary>Also selects the current step.</summary>
    public string? GetCurrentStepPriceAtShown()
    {
        SelectedFeature = Features.ElementAtOrDefault(CurrentStep);
        return currentStepPriceType;
    }

    public override void PurchaseAllFeatures()
    {
        if (isEndless) Context.Log.Warning("Try to BuyAll an endless chained offer. That's not possible.");
        else base.PurchaseAllFeatures();
    }

    public override Dictionary<string, object?> GetContextParameters()
    {
        var parameters = base.GetContextParameters();
        (parameters["feature_id"], parameters["feature_type"], parameters["feature_name"]) = Choice();
        if (type != ChainType) return parameters;
        parameters["endless_offer_cycle_count"] = isEndless ? CurrentCycle : null;
        parameters["offer_step_number"] = ChainStepNumber;
        return parameters;
    }

    /// <summary>What the player has chosen, as reports name it.</summary>
    internal (string? Id, string? Type, string? Name) Choice() => _isBuyAllTransactionStarted
        ? (BuyAllSetPurchaseId, BuyAllSetPurchaseId, BuyAllSetPurchaseId)
        : (SelectedFeature?.id, SelectedFeature?.type, SelectedFeature?.visual.title);

    void Finish() => SetStatus(isEndless ? nameof(FeatureStatus.Idle) : nameof(NPOStatus.NPOCompleted));
}
