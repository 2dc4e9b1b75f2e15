using Brimvale.Common.Data;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Funds;

public enum EFundType { None = -1, Adventure, Pets1, Pets2 }

public enum EFundTrackType { Free, Tier1, Tier2 }

public enum EFundStageProgressionType { ChaptersWon }

/// <summary>Tracks of rewards that pay out as chapters are won. Each fund has stages, and each stage a free track and paid ones.</summary>
public interface IFundsService : IRepositoryContainer
{
    /// <summary>A save was loaded. The items stay the same, and answer from the new one.</summary>
    event Action? OnFundsListChanged;

    IReadOnlyList<IFundServiceItem> AllFunds { get; }

    IFundServiceItem? GetFund(string fundId);

    /// <summary>Marks the paid track that is sold as this product as bought, if there is one.</summary>
    void TryRestoreFundStageTrackForProductId(string productIdBody);
}

public interface IFundServiceItem
{
    /// <summary>Not raised while the fund is locked.</summary>
    event Action<IFundServiceItem>? OnClaimStateChanged;

    string DefinitionId { get; }
    EFundType FundType { get; }
    string ShortcutIcon { get; }
    StringWithTranslation DisplayName { get; }
    StringWithTranslation Description { get; }
    bool IsLocked { get; }
    int UnlockAtChapter { get; }
    bool IsClaimable { get; }
    int StagesPassedCount { get; }
    IReadOnlyList<IFundStageServiceItem> AllStageItems { get; }

    bool TryRestoreStageTrackForProductId(string productId);

    /// <summary>Resets every stage to the highest chapter won.</summary>
    void MigrateToRevamp();
}
