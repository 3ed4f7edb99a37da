/*
 * Turns the text of a module file into a ModuleSheet and reports faults through Refuse at their
 * line and column. Read creates the sheet and goes through head, empty line and picture in that
 * order, then takes cast, saw, fire and room lines in whatever order they come; the helpers fill
 * the sheet as they go. A fault in the head or a note does not make the result null, so getting a
 * sheet does not mean that the file was accepted.
 */
namespace Cairnfall.Sim;

/// <summary>Reads content/modules/*.map: head, picture, cast and room, with an empty line between them.</summary>
internal static class ModuleReader
{
    /// <summary>The fewest rows that can hold a doorway.</summary>
    private const int FewestRows = 3;

    /// <summary>Null when so much is wrong that checking the rest would only repeat it.</summary>
    public static ModuleSheet? Read(ContentFile file)
    {
        // Trimming also removes a carriage return and makes a line of blanks count as empty.
        // ReadRow relies on it: a blank that is found in a row has something after it.
        var lines = file.Text.Split('\n').Select(line => line.TrimEnd()).ToArray();
        var sheet = new ModuleSheet(file);
        ReadHead(sheet, new ModuleWords(file, 1, lines[0]));
        var next = 1;
        if (!TakeEmptyLine(file, lines, ref next))
            return null;
        var picture = next;
        while (next < lines.Length && lines[next] != "")
            next++;
        for (var line = next - 1; line >= picture; line--)
            ReadRow(sheet, line + 1, lines[line]);
        // Must come before HasEvenRows, which takes the last row and would throw on an empty
        // picture.
        if (next - picture < FewestRows)
        {
            file.Refuse(picture + 1, 1, "there is no picture");
            return null;
        }
        // A single & runs both checks, so one reading reports uneven rows and unknown signs
        // together.
        var isSound = HasEvenRows(sheet) & HasKnownSigns(sheet);
        // The remaining lines are read even when the picture is unsound, so that their faults are
        // reported as well.
        for (; next < lines.Length; next++)
        {
            if (lines[next] != "")
                ReadLine(sheet, new ModuleWords(file, next + 1, lines[next]));
        }
        return isSound ? sheet : null;
    }

    private static void ReadHead(ModuleSheet sheet, ModuleWords words)
    {
        sheet.Type = words.Take().ToEnum<ModuleTypeEnum>();
        words.Expect(",");
        sheet.Look = words.Take().ToEnum<ModuleLook>();
        words.ExpectEnd();
    }

    private static bool TakeEmptyLine(ContentFile file, string[] lines, ref int next)
    {
        // Moves next on even if the line is not empty; Read gives up in that case, so the skipped
        // line does not matter.
        if (next < lines.Length && lines[next++] == "")
            return true;
        file.Refuse(2, 1, "an empty line belongs between head and picture");
        return false;
    }

    private static void ReadRow(ModuleSheet sheet, int line, string text)
    {
        var width = text.IndexOf(' ');
        // The row is added before its note is read, so Count - 1 below is this row's own index.
        // Without a blank the whole line is cells.
        sheet.Picture.Add(new PictureRow(width < 0 ? text : text[..width], line));
        if (width < 0)
            return;
        var words = new ModuleWords(sheet.File, line, text, width);
        if (text[width + 1] != ' ')
            words.Next.Refuse("two blanks belong between the cells and their note");
        if (ReadNote(words, sheet.Picture.Count - 1) is { } note)
            sheet.Notes.Add(note);
        words.ExpectEnd();
    }

    private static RowNote? ReadNote(ModuleWords words, int row)
    {
        var at = words.Take();
        switch (at.Text)
        {
            case "in": return new RowNote(NoteKind.In, row, at) { Id = words.Take().ToWhole<int>() };
            case "out": return new RowNote(NoteKind.Out, row, at) { Id = words.Take().ToWhole<int>() };
            case "wake": return new RowNote(NoteKind.Wake, row, at) { Id = words.Take().ToWhole<int>() };
            case "start": return new RowNote(NoteKind.Start, row, at);
            case "torches": return new RowNote(NoteKind.Torches, row, at);
            case "lesson": return new RowNote(NoteKind.Lesson, row, at) { Lesson = words.Take().ToEnum<TutorialTriggerId>() };
            // Both cases share the first word; if neither "in" nor "out" follows, control falls to
            // the refusal below.
            case "perks" when words.TakeIf("in"): return new RowNote(NoteKind.PerksIn, row, at);
            case "perks" when words.TakeIf("out"): return new RowNote(NoteKind.PerksOut, row, at);
        }
        at.Refuse($"there is no note \"{at}\"; known are in, out, start, perks in, perks out, wake, torches and lesson");
        return null;
    }

    /// <summary>Reads one line of the cast or of a room.</summary>
    private static void ReadLine(ModuleSheet sheet, ModuleWords words)
    {
        var at = words.Take();
        switch (at.Text)
        {
            // The room's reader needs the module type, so the head has to be read before this.
            case "room": sheet.Rooms.Add(RoomReader.Read(at, words, sheet.Type)); break;
            case "saw": sheet.Saws.Add(CastReader.ReadSaw(at, words)); break;
            case "fire":
                words.Expect("step");
                sheet.FireStep = words.Take().ToFixed();
                break;
            // Matches a word of exactly one character. The letter o is not accepted, as it draws a
            // boulder.
            case [var letter] when MapSigns.IsCast(letter): sheet.Cast.Add(new CastEntry(CastReader.Read(letter, words), at)); break;
            // Returns at once, so the rest of an unknown line is not reported a second time by
            // ExpectEnd.
            default: at.Refuse($"\"{at}\" is no small letter for somebody, and neither saw, fire nor room"); return;
        }
        words.ExpectEnd();
    }

    private static bool HasEvenRows(ModuleSheet sheet)
    {
        // Rows are stored from the bottom up, so the last one is the top line of the picture.
        // Against a top row of 20 cells, a row of 18 is refused at column 19, just behind its end.
        var width = sheet.Picture[^1].Signs.Length;
        var uneven = sheet.Picture.Where(row => row.Signs.Length != width).ToList();
        foreach (var row in uneven)
            sheet.File.Refuse(row.Line, row.Signs.Length + 1, $"this row has {row.Signs.Length} cells, the top one {width}");
        return uneven.Count == 0;
    }

    private static bool HasKnownSigns(ModuleSheet sheet)
    {
        var isKnown = true;
        foreach (var (signs, line) in sheet.Picture)
        {
            for (var column = 0; column < signs.Length; column++)
            {
                if (MapSigns.IsKnown(signs[column]))
                    continue;
                // Goes on after a fault, so each unknown sign gets its own message.
                sheet.File.Refuse(line, column + 1, $"there is no sign \"{signs[column]}\"");
                isKnown = false;
            }
        }
        return isKnown;
    }
}
