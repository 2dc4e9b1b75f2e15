/*
 * Gives each card panel an empty interface as its type, and a record for what it is opened with.
 * Callbacks may be null. The upgrade items are held by reference, so their level and shards can
 * change while a record is kept.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.CardUpgrades;

public interface IUIHeroSkillCardsPanel : IUIPanel;

public sealed record UIHeroSkillCardsPanelData(IHeroDefinition HeroDefinition) : UIPanelData;

public interface IUIHeroSkillCardUpgradePanel : IUIPanel;

public sealed record UIHeroSkillCardUpgradePanelData(ICardUpgradeServiceItem CardUpgradeServiceItem, Action<bool>? OnClose,
    Vector2 CardScreenPosition, string? ContextHeroId = null) : UIPanelData;

public interface IUIHeroSkillCardUpgradeAnimationPanel : IUIPanel;

/// <summary>
/// The two levels are plain numbers fixed at creation, so they do not follow the upgrade item when
/// its own level moves on.
/// </summary>
public sealed record UIHeroSkillCardUpgradeAnimationPanelData(ICardUpgradeServiceItem CardUpgradeServiceItem, Box CardRect,
    Action? OnOpenEnd, Action? OnCloseEnd, Action<Vector2>? OnAnimateBlueStars, ISkillCardServiceItem PreviousLevelCardItem,
    ISkillCardServiceItem NewLevelCardItem, int CurrentLevel, int MaxLevel, IReadOnlyList<int> StepsLevel) : UIPanelData;

public interface IUICardsUnlockPanel : IUIPanel;

public sealed record UICardsUnlockPanelData(ICardsUnlockServiceItem Item, Action? OnClose) : UIPanelData;

public interface ICardPackOpenPanel : IUIPanel;

/// <summary>
/// Holds the caller's own lists, not copies: a later change to them shows here too.
/// </summary>
public sealed record CardPackOpenPanelData(string PackName, List<string> RewardPackDefinitionsIDs, List<IRewardInfo>? PredefinedRewards,
    Action? OnClosed, Box? PackRefRectTransform = null) : UIPanelData;
