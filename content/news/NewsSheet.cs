using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What is new, in pictures. It opens by itself once after an update, when nothing else is open.</summary>
sealed class NewsSheet : Cover
{
    const string Seen = "NewsSeen";
    const float Wide = 860, High = 380;

    readonly Pager pages;

    public NewsSheet()
    {
        (Name, StartsHidden) = ("News", true);
        pages = new(Wide, High + 190, 0, [.. UpdateNotes.Newest.Select(Page)]);
        Contains(Notice.Shade(), Screen(Centre(Card(Panes.Float, Space.L, Space.L, Column(Space.M,
            Row(Heading("What is new").Grow(), Small($"Version {AppVersion.Text}"), IconButton(Icons.Close, 44).Named("CloseNews").Does(Close)),
            pages,
            Row(Space.M, Live(() => pages.IsFirst, first => first ? Gap() : QuietButton("Back").Named("PrevNews").Does(pages.Prev)).Wide(260), Rest(),
                Live(() => pages.IsLast, last => last ? ActionButton("To the garage").Named("NextNews").First().Does(Close)
                    : ActionButton("Next").Named("NextNews").First().Does(pages.Next)).Wide(320))))
            .With(new Opening { FromZoom = 0.94f }))));
        this.With(new Back(Close));
    }

    public void Open(int page)
    {
        pages.Open(page);
        Object.Active = true;
    }

    static Widget Page(UpdateNote note) => Column(Space.S, new ImageBox(note.Picture, Wide, High), Title(note.Title), new Paragraph(note.Text, TextStyles.Body, Colours.TextSoft));

    void Close()
    {
        Prefstore.SetString(Seen, AppVersion.Text);
        Object.Active = false;
    }

    /// <summary>Whoever plays for the first time finds everything new.</summary>
    public static bool IsDue
    {
        get
        {
            if (Prefstore.GetString(Seen) == AppVersion.Text || !UpdateNotes.Newest.Any()) return false;
            if (Database.Instance.Xp > 0) return true;
            Prefstore.SetString(Seen, AppVersion.Text);
            return false;
        }
    }
}
