using Brimvale.Engine.Interface;

namespace Zarnok.Live.Debugger;

/// <summary>A heading with a switch, and an arrow that points up while what is under it shows.</summary>
public abstract class Foldable : DebugScreenPart
{
    Toggle _toggle;
    Transform _arrow;

    public void Toggle(bool isOpen)
    {
        _toggle.SetQuietly(isOpen);
        _arrow.LocalRotation = isOpen ? 180 : 0;
        OnToggled(isOpen);
    }

    protected abstract void OnToggled(bool isOpen);

    protected override void OnCreated() => _toggle.Changed += Toggle;
}

/// <summary>The heading of a whole section, which starts open.</summary>
public sealed class HeaderUI : Foldable
{
    SceneObject _sectionContent;

    protected override void OnStarted() => Toggle(true);

    protected override void OnToggled(bool isOpen) => _sectionContent.SetActive(isOpen);
}
