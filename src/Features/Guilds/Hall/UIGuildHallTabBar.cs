using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

/// <summary>The tabs of the hall. Another guild's has no quests and no shop.</summary>
public sealed class UIGuildHallTabBar : Component
{
    List<UIGuildHallTab> _tabs = [];

    /// <summary>Moves the first tab beside the other that is left.</summary>
    float _otherGuildOffset;

    public void Initialize(Action<EGuildHallTab> onTabSelected, bool otherGuildMode)
    {
        foreach (var tab in _tabs)
        {
            tab.OnSelected = onTabSelected;
            tab.Object.SetActive(!otherGuildMode || tab.Tab is EGuildHallTab.Hall or EGuildHallTab.Members);
            if (tab.Tab == EGuildHallTab.Hall) tab.Transform.LocalPosition = new(otherGuildMode ? _otherGuildOffset : 0, 0);
        }
    }

    public void SelectTab(EGuildHallTab tab)
    {
        foreach (var each in _tabs) each.SetSelected(each.Tab == tab);
    }

    public void SetTabNotification(EGuildHallTab tab, bool active) => _tabs.Find(each => each.Tab == tab)?.SetNotification(active);
}

/// <summary>One tab. The open one grows onto a raised plate.</summary>
public sealed class UIGuildHallTab : Component
{
    public EGuildHallTab Tab;

    Transform _face;
    SceneObject _highlight, _badge;
    float _scale = 1.4f;
    float _duration = 0.2f;

    public Action<EGuildHallTab>? OnSelected { get; set; }

    public void SetSelected(bool isSelected)
    {
        _highlight.SetActive(isSelected);

        // The plate is wider than a tab, and must lie over its neighbours.
        if (isSelected) Object.SiblingIndex = int.MaxValue;
        _face.KillTweens();
        _face.ScaleTo(isSelected ? _scale : 1, _duration).Eased(Ease.EaseOutBack).InRealTime();
    }

    public void SetNotification(bool active) => _badge.SetActive(active);

    void BUTTON_Select() => OnSelected?.Invoke(Tab);
}
