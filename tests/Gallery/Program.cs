System.Console.WriteLine("gallery");
