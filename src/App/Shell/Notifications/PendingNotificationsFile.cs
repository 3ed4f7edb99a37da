using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>notifications.bin: a version byte, a count, then each notification. Little-endian, with length-prefixed UTF-8 texts.</summary>
public static class PendingNotificationsFile
{
    public const string FileName = "notifications.bin";

    private const byte Version = 0;

    /// <summary>Empty when the file is missing or damaged.</summary>
    public static List<Reminder> Read() => Show.Files.Read(FileName, Parse) ?? [];

    public static void Write(IReadOnlyList<Reminder> notifications)
    {
        using var content = new MemoryStream();
        using var writer = new BinaryWriter(content);
        writer.Write(Version);
        writer.Write(notifications.Count);
        foreach (var notification in notifications)
        {
            WriteOptional(writer, notification.Id);
            foreach (var text in new[] { notification.Title, notification.Body, notification.Subtitle, notification.Group })
                writer.Write(text);
            WriteOptional(writer, notification.BadgeNumber);
            writer.Write(notification.DeliveryTime?.Ticks ?? 0);
        }
        Show.Files.TryWrite(FileName, content.ToArray());
    }

    private static List<Reminder>? Parse(byte[] content)
    {
        using var reader = new BinaryReader(new MemoryStream(content));
        if (reader.ReadByte() != Version)
            return null;
        var notifications = new List<Reminder>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var id = ReadOptional(reader);
            var (title, body, subtitle, group) = (reader.ReadString(), reader.ReadString(), reader.ReadString(), reader.ReadString());
            var badge = ReadOptional(reader);
            var time = new DateTime(reader.ReadInt64(), DateTimeKind.Local);
            notifications.Add(new Reminder(title, body, time) { Id = id, Subtitle = subtitle, Group = group, BadgeNumber = badge });
        }
        return notifications;
    }

    private static int? ReadOptional(BinaryReader reader) => reader.ReadBoolean() ? reader.ReadInt32() : null;

    private static void WriteOptional(BinaryWriter writer, int? number)
    {
        writer.Write(number is not null);
        if (number is { } present)
            writer.Write(present);
    }
}
