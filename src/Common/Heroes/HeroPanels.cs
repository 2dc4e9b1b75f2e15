/*
 * Names hero panels by interface and defines the records that carry their hero. The perks record
 * holds the player's roster entry, which knows what is acquired; the others need only the fixed
 * definition.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Heroes;

public interface IHeroesPanel : IUIPanel;

public sealed record UIHeroBackstoryPanelData(IHeroDefinition HeroDefinition) : UIPanelData;

public interface IHeroPerksPanel : IUIPanel;

public sealed record UIHeroPerksPanelData(IHeroServiceItem HeroServiceItem) : UIPanelData;

public interface IUIDeckBuildingPanel : IUIPanel;

public sealed record UIDeckBuildingPanelData(IHeroDefinition HeroDefinition) : UIPanelData;

public interface IUIHeroTreePerkPanel : IUIPanel;

public sealed record UIHeroTreePerkPanelData(IHeroDefinition HeroDefinition) : UIPanelData;
