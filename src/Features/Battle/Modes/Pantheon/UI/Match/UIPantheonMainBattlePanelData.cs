/*
 * Hands UIPantheonMainBattlePanel the battle whose events and values it shows.
 */
using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

public sealed record UIPantheonMainBattlePanelData(IPantheonBattleLevelBehaviour PantheonBattleLevelBehaviour) : UIPanelData;
