namespace Brimvale.Engine.Platform;

/// <summary>What the machine offers besides a screen. This form stays inside the world; a window brings the real one.</summary>
public class Device
{
    /// <summary>Raised for every address that was opened.</summary>
    public event Action<string>? AddressOpened;

    /// <summary>Raised for every vibration.</summary>
    public event Action<float, float>? Vibrated;

    /// <summary>Whether the player can feel a vibration.</summary>
    public virtual bool CanVibrate => true;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Whether the machine has a network. Tests switch it off to play without one.</summary>
    public virtual bool IsOnline { get; set; } = true;

    /// <summary>Opens a web or mail address. Anything else is refused, since the system would run whatever program it names.</summary>
    public bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto")) return false;
        if (!Open(uri)) return false;
        AddressOpened?.Invoke(address);
        return true;
    }

    public virtual void Vibrate(float strength, float seconds) => Vibrated?.Invoke(strength, seconds);

    protected virtual bool Open(Uri address) => true;
}
