using System.Text;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>The system's own message box, for what keeps the game from opening its window.</summary>
public static unsafe class SystemNotice
{
    const int LettersInALine = 60;

    /// <summary>Waits until the player has closed it. Whoever started the program in a terminal has read the message there.</summary>
    public static void ShowWithoutTerminal(string title, string message)
    {
        if (Console.IsErrorRedirected && Console.IsInputRedirected)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, Wrap(message), null);
    }

    // Plain X11 breaks no lines.
    static string Wrap(string message)
    {
        var (text, length) = (new StringBuilder(), 0);
        foreach (var word in message.Split(' '))
        {
            var breaks = length > 0 && length + word.Length > LettersInALine;
            if (length > 0) text.Append(breaks ? '\n' : ' ');
            text.Append(word);
            length = (breaks ? 0 : length) + word.Length + 1;
        }
        return text.ToString();
    }
}
