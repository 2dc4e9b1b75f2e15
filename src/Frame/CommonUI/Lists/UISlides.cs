using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Widgets;

/// <summary>Pages that explain something one at a time, with a dot for each. Its panel calls <see cref="Begin"/> when it shows.</summary>
public sealed class UISlides : Component
{
    readonly List<UIOnboardingDot> _dots = [];

    /// <summary>Each of its children is a slide.</summary>
    SceneObject _pages;

    SceneObject _dotsContainer;
    Template _dotTemplate;

    /// <summary>Says another word on the last slide.</summary>
    UIButton? _nextButton;

    StringWithTranslation _nextString = "slides.next";
    StringWithTranslation _lastString = "slides.done";
    IInstantiator _instantiator;
    int _count;

    /// <summary>Raised with the index of a slide that has just been switched on.</summary>
    public event Action<int>? OnSlideShown;

    /// <summary>The player has gone past the last slide, which stays in view.</summary>
    public event Action? OnFinished;

    public int CurrentSlide { get; private set; }

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <param name="leftOut">So many slides at the end are not shown.</param>
    public void Begin(int leftOut = 0)
    {
        _count = Math.Max(0, _pages.Children.Count - leftOut);
        _instantiator.AdjustUIItems(_dots, _dotTemplate, _dotsContainer, _count, (dot, index) => dot.Initialize(index, OnDotClicked));
        Show(0);
    }

    public void BUTTON_Next()
    {
        if (CurrentSlide + 1 < _count) Turn(CurrentSlide + 1);
        else OnFinished?.Invoke();
    }

    void OnDotClicked(int index)
    {
        if (index != CurrentSlide) Turn(index);
    }

    void Turn(int index)
    {
        Show(index);
        World.Interface.TurnPage();
        _pages.Children[index].JShowFadeIn();
        _pages.Children[index].JPunch(new Vector2(0.03f));
    }

    void Show(int index)
    {
        CurrentSlide = index;
        for (var i = 0; i < _pages.Children.Count; i++) _pages.Children[i].SetActive(i == index && i < _count);
        for (var i = 0; i < _dots.Count; i++) _dots[i].SetIsCurrent(i == index);
        _nextButton?.Text = (index + 1 < _count ? _nextString : _lastString).Key;
        OnSlideShown?.Invoke(index);
    }
}
