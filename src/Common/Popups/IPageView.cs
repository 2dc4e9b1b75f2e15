using Brimvale.Engine.Injection;

namespace Brimvale.Common.Popups;

/// <summary>What shows a page of the game's server inside a panel. It runs no script and opens no other address.</summary>
public interface IPageView
{
    /// <summary>Loads the page and makes it under the parent, unless the panel has gone by then.</summary>
    Task Show(string path, SceneObject parent, IInstantiator instantiator, CancellationToken lifetime);
}
