using System.Net.NetworkInformation;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>The real clipboard, browser, network state and gamepads.</summary>
sealed class DesktopDevice : Device
{
    const long NetworkCheckMilliseconds = 2000;

    readonly Gamepads _gamepads = new();

    long _nextNetworkCheck;
    bool _hasNetwork;

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override bool IsOnline
    {
        get => base.IsOnline && HasNetwork();
        set => base.IsOnline = value;
    }

    public override bool CanVibrate => _gamepads.CanRumble;

    /// <summary>Otherwise the first press of a button would wait for it.</summary>
    public void FindGamepads() => _gamepads.Find();

    public override void Vibrate(float strength, float seconds)
    {
        base.Vibrate(strength, seconds);
        _gamepads.Rumble(strength, seconds);
    }

    protected override bool Open(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    // Listing the adapters takes milliseconds, and some callers ask every frame.
    bool HasNetwork()
    {
        if (Environment.TickCount64 < _nextNetworkCheck) return _hasNetwork;
        _nextNetworkCheck = Environment.TickCount64 + NetworkCheckMilliseconds;
        try
        {
            return _hasNetwork = NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            return _hasNetwork = true;
        }
    }
}
