/*
 * Presents a fund as a whole, with one FundStageServiceItem for each stage in its config. It works
 * out whether the fund is locked, sums up the state of its stages and passes on their claim
 * events. Progress, purchases and claims are handled in the stages themselves.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Funds;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Funds;

sealed class FundServiceItem : IFundServiceItem
{
    readonly FundConfig _config;
    readonly IMainChapterInfoProvider _chapters;
    readonly IPlayerLevelService _levels;
    readonly List<IFundStageServiceItem> _stages = [];

    public FundServiceItem(FundConfig config, FundServices services, IMainChapterInfoProvider chapters, IPlayerLevelService levels)
    {
        (_config, _chapters, _levels) = (config, chapters, levels);
        foreach (var stage in config.GetStages())
        {
            // Each stage is given the one added before it, null for the first. The order of
            // GetStages therefore decides which stage has to be passed before another gains
            // points.
            _stages.Add(new FundStageServiceItem(Fund, stage, _stages.LastOrDefault(), services));
            _stages[^1].OnClaimStateChanged += _ =>
            {
                // The lock is checked when the event comes, so a fund that unlocks later begins to
                // report without a new subscription.
                if (!IsLocked) OnClaimStateChanged?.Invoke(this);
            };
        }
    }

    public event Action<IFundServiceItem>? OnClaimStateChanged;

    public string DefinitionId => Fund.FundId;
    public EFundType FundType => Fund.FundType;
    public string ShortcutIcon => Fund.ShortcutIcon;
    public StringWithTranslation DisplayName => Fund.DisplayName;
    public StringWithTranslation Description => Fund.Description;
    public IReadOnlyList<IFundStageServiceItem> AllStageItems => _stages;
    public bool IsClaimable => !IsLocked && _stages.Exists(stage => stage.IsClaimable);
    public int StagesPassedCount => _stages.Count(stage => stage.IsPassed);

    /// <summary>
    /// Pet funds go by the player's level alone, the others by chapter. With UnlocksAtChapter at 5,
    /// four completed chapters are enough, as 4 + 1 &lt; 5 is false.
    /// </summary>
    public bool IsLocked =>
        IsOfPets ? !_levels.IsFeatureLevelReached(FeatureEnum.Pets) : _chapters.GetTopCompletedChapter() + 1 < _config.UnlocksAtChapter;

    /// <summary>
    /// For pet funds the larger of two numbers: chapter 3 and feature level 5 give max(3, 5 + 1) =
    /// 6. IsLocked does not read this value.
    /// </summary>
    public int UnlockAtChapter => Math.Max(_config.UnlocksAtChapter, IsOfPets ? _levels.GetFeatureUnlockLevel(FeatureEnum.Pets) + 1 : 0);

    FundDefinition Fund => _config.FundDefinition;
    bool IsOfPets => FundType is EFundType.Pets1 or EFundType.Pets2;

    /// <summary>
    /// Ends at the first stage that restores the product; later ones are not asked.
    /// </summary>
    public bool TryRestoreStageTrackForProductId(string productId) => _stages.Exists(stage => stage.TryRestoreTrackForProductId(productId));

    public void MigrateToRevamp() => _stages.ForEach(stage => stage.ResetToChapter(_chapters.GetTopCompletedChapter()));
}
