// The entry that the host calls comes with the application object.
