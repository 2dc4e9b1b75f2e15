using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>Each battle scene may have a pause panel of its own, which differs in how the battle is left.</summary>
public interface IPausePanel;

public sealed record PausePanelData(IBattleWithSkillCards BattleService) : UIPanelData;
