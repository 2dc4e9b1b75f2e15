/*
 * Pairs the scout panel's type with the player it shows.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Players;

public interface IUIPlayerScoutPanel : IUIPanel;

public sealed record UIPlayerScoutPanelData(IUserInfo UserInfo) : UIPanelData;
