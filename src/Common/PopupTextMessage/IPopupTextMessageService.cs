namespace Brimvale.Common.PopupTextMessage;

/// <summary>Shows a short notice that floats over the screen and goes by itself.</summary>
public interface IPopupTextMessageService
{
    /// <param name="message">Already translated.</param>
    /// <param name="messageShowDuration">Real seconds before it floats away.</param>
    void ShowMessage(string message, float messageShowDuration = 1);
}
