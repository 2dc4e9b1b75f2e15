using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.CardUpgrades;

public interface IUIHeroSkillCardsPanel : IUIPanel;

public sealed class UIHeroSkillCardsPanelData(IHeroDefinition heroDefinition) : UIPanelData
{
    public IHeroDefinition HeroDefinition { get; } = heroDefinition;
}

public interface IUIHeroSkillCardUpgradePanel : IUIPanel;

public sealed class UIHeroSkillCardUpgradePanelData(ICardUpgradeServiceItem cardUpgradeServiceItem, Action<bool>? onClose,
    Vector2 cardScreenPosition, string? contextHeroId = null) : UIPanelData
{
    public ICardUpgradeServiceItem CardUpgradeServiceItem { get; } = cardUpgradeServiceItem;
    public Action<bool>? OnClose { get; } = onClose;
    public Vector2 CardScreenPosition { get; } = cardScreenPosition;
    public string? ContextHeroId { get; } = contextHeroId;
}

public interface IUIHeroSkillCardUpgradeAnimationPanel : IUIPanel;

public sealed class UIHeroSkillCardUpgradeAnimationPanelData(ICardUpgradeServiceItem cardUpgradeServiceItem, Box cardRect,
    Action? onOpenEnd, Action? onCloseEnd, Action<Vector2>? onAnimateBlueStars, ISkillCardServiceItem previousLevelCardItem,
    ISkillCardServiceItem newLevelCardItem, int currentLevel, int maxLevel, IReadOnlyList<int> stepsLevel) : UIPanelData
{
    public ICardUpgradeServiceItem CardUpgradeServiceItem { get; } = cardUpgradeServiceItem;
    public Box CardRect { get; } = cardRect;
    public Action? OnOpenEnd { get; } = onOpenEnd;
    public Action? OnCloseEnd { get; } = onCloseEnd;
    public Action<Vector2>? OnAnimateBlueStars { get; } = onAnimateBlueStars;
    public ISkillCardServiceItem PreviousLevelCardItem { get; } = previousLevelCardItem;
    public ISkillCardServiceItem NewLevelCardItem { get; } = newLevelCardItem;
    public int CurrentLevel { get; } = currentLevel;
    public int MaxLevel { get; } = maxLevel;
    public IReadOnlyList<int> StepsLevel { get; } = stepsLevel;
}

public interface IUICardsUnlockPanel : IUIPanel;

public sealed class UICardsUnlockPanelData(ICardsUnlockServiceItem item, Action? onClose) : UIPanelData
{
    public ICardsUnlockServiceItem Item { get; } = item;
    public Action? OnClose { get; } = onClose;
}

public interface ICardPackOpenPanel : IUIPanel;

public sealed class CardPackOpenPanelData(string packName, List<string> rewardPackDefinitionsIDs, List<IRewardInfo>? predefinedRewards,
    Action? onClosed, Box? packRefRectTransform = null) : UIPanelData
{
    public string PackName { get; } = packName;
    public List<string> RewardPackDefinitionsIDs { get; set; } = rewardPackDefinitionsIDs;
    public List<IRewardInfo>? PredefinedRewards { get; } = predefinedRewards;
    public Action? OnClosed { get; } = onClosed;
    public Box? PackRefRectTransform { get; } = packRefRectTransform;
}
