using Brimvale.Common.Popups;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.Outside;

/// <summary>In place of a web view: draws the news with the game's own widgets.</summary>
public sealed class NewsPageView(NewsSource source, ContentCatalog content) : IPageView
{
    public async Task Show(string path, SceneObject parent, IInstantiator instantiator, CancellationToken lifetime)
    {
        var releases = await source.Load(path);
        if (!lifetime.IsCancellationRequested) instantiator.Instantiate<NewsPage>(content.Template("news-page"), parent).Show(releases);
    }
}
