namespace Brimvale.Engine.Interface;

/// <summary>A control that a tap switches on and off.</summary>
[Element]
public class Toggle : Control, ITapListener
{
    bool _isOn;

    /// <summary>Raised by taps and by <see cref="IsOn"/>, not by <see cref="SetQuietly"/>.</summary>
    public event Action<bool>? Changed;

    /// <summary>Shown only while the toggle is on.</summary>
    public SceneObject? OnLook { get; set; }

    /// <summary>Shown only while the toggle is off.</summary>
    public SceneObject? OffLook { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            SetQuietly(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a state without telling the listeners.</summary>
    public void SetQuietly(bool isOn)
    {
        _isOn = isOn;
        ShowState();
    }

    void ITapListener.OnTapped(PointerState pointer)
    {
        if (AcceptsInput) OnSwitchedByPlayer();
    }

    protected virtual void OnSwitchedByPlayer() => IsOn = !IsOn;

    protected override void OnEnabled() => ShowState();

    protected virtual void ShowState()
    {
        OnLook?.SetActive(_isOn);
        OffLook?.SetActive(!_isOn);
    }
}
