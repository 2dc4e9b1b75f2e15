using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Heroes;

public interface IHeroesPanel : IUIPanel;

public sealed class UIHeroBackstoryPanelData(IHeroDefinition heroDefinition) : UIPanelData
{
    public IHeroDefinition HeroDefinition { get; } = heroDefinition;
}

public interface IHeroPerksPanel : IUIPanel;

public sealed class UIHeroPerksPanelData(IHeroServiceItem heroServiceItem) : UIPanelData
{
    public IHeroServiceItem HeroServiceItem { get; } = heroServiceItem;
}

public interface IUIDeckBuildingPanel : IUIPanel;

public sealed class UIDeckBuildingPanelData(IHeroDefinition heroDefinition) : UIPanelData
{
    public IHeroDefinition HeroDefinition { get; } = heroDefinition;
}

public interface IUIHeroTreePerkPanel : IUIPanel;

public sealed class UIHeroTreePerkPanelData(IHeroDefinition heroDefinition) : UIPanelData
{
    public IHeroDefinition HeroDefinition { get; } = heroDefinition;
}
