/*
 * Pairs each of two mail panels with its opening data: an optional callback, or the one letter
 * concerned.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Mail;

public interface IMailPanel : IUIPanel;

public sealed record UIMailPanelData(Action? OnHideEnd) : UIPanelData;

public interface ILetterPanel : IUIPanel;

public sealed record UILetterPanelData(ILetterServiceItem LetterServiceItem) : UIPanelData;
