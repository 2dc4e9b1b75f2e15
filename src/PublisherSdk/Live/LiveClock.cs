namespace Zarnok.Live;

public interface IDateTimeProvider
{
    DateTime Now { get; }
    DateTime Today { get; }
}

/// <summary>The device's local time.</summary>
public sealed class DefaultDateTimeProvider(TimeProvider device) : IDateTimeProvider
{
    public DateTime Now => device.GetLocalNow().DateTime;
    public DateTime Today => Now.Date;
}

/// <summary>The time that conditions go by: the device's, unless the game hands in a provider of its own.</summary>
public sealed class LiveClock(TimeProvider device, ILog log)
{
    readonly DefaultDateTimeProvider _device = new(device);

    public IDateTimeProvider Current
    {
        get => field ?? _device;
        set
        {
            if (value is null) log.Error("DateTime provider cannot be null.");
            else field = value;
        }
    }

    public DateTime Now => Current.Now;
    public DateTime Today => Current.Today;

    /// <summary>What operators go by, whatever the provider.</summary>
    public DateTime DeviceNow => _device.Now;

    public void UseDevice() => Current = _device;
}
